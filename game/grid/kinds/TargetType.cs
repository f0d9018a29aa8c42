namespace Velvet.GridCore;

/// <summary>Goals whose picture takes a piece in with a movement of its own.</summary>
public enum TargetType
{
    None,
    Waffle,
    CupCake,
    Mice,
    Envelope,
    Antique,
    EndlessWall,
    Button,
    Alternater,
    MusicNote,
    Clock,
    Umbrella,
    Table,
    Door,
    Statue,
    Lamp,
    Telephone,
    CuckooClock,
    MarkedJelly,
    TrainCarriage,
}
