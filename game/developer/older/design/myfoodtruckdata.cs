namespace Velvet.Developer;

/// <summary>The trucks of a player, and the best grade among them.</summary>
public sealed class @myfoodtruckdata
{
    public int m_MyFoodTruckGrade { get; set; }
    public List<Mytruck> gradelist { get; init; } = [];
}
