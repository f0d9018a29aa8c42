namespace Velvet.Activities;

/// <summary>How far the player has come in one race of toy cars.</summary>
public sealed class ToyCarRacingActivityUserModel : ActivityUserModel
{
    /// <summary>The chosen car, from 1 to 5; 0 before the choice.</summary>
    public int carId;
}
