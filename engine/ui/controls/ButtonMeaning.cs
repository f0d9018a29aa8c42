namespace VelvetEngine;

/// <summary>
/// What a button means to somebody who taps on, and so when it answers that has come to lie under his finger. Of several things that a button shows, the one
/// that stands last here counts.
/// </summary>
public enum ButtonMeaning
{
    /// <summary>Something that he may not have asked for: once he could have let go of what he tapped before.</summary>
    Other,

    /// <summary>The cross of what has come: as soon as it could be seen.</summary>
    Closes,

    /// <summary>What he wants, such as "Continue": at once.</summary>
    LeadsOn,

    /// <summary>It spends, shows an advert, or leaves what has come: after a pause.</summary>
    Costs,
}
