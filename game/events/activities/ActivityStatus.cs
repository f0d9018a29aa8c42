namespace Velvet.Activities;

/// <summary>Where a run of an activity stands; it follows from the player's progress.</summary>
public enum ActivityStatus
{
    Closed,
    Opened,
    Started,
    Completed,
    TimeUp,
}
