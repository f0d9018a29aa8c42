namespace VelvetEngine;

/// <summary>
/// What a button means to somebody who taps on, and so when it answers that has come to lie under his finger. Of several things that a button shows, the one
/// that stands last here counts.
/// </summary>
public enum ButtonMeaning
{
    /// <summary>Something that he may not have asked for: once he could have let go of what he tapped before.</summary>
    Other,

    /// <summary>The place beside a popup, or what an advert praises. Nobody taps on for that: after a pause, however long he taps.</summary>
    Leaves,

    /// <summary>The cross of what has come: as soon as it could be seen.</summary>
    Closes,

    /// <summary>What he wants, such as "Continue": at once.</summary>
    LeadsOn,

    /// <summary>It has a price or shows an advert: after a pause, or when he insists.</summary>
    Costs,
}
