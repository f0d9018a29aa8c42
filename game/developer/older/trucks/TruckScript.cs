namespace Velvet.Developer;

/// <summary>Marks a place of the car port, so that the cursor knows what is below it.</summary>
public sealed class TruckScript : Component
{
    public required CarPortTruck m_carporttruck { get; init; }

    public int Gettruckindex() => m_carporttruck.index;
}
