namespace VelvetEngine;

/// <summary>What a button means to somebody who taps on, and so when it answers that has come to lie under his finger.</summary>
public enum ButtonMeaning
{
    /// <summary>Something that he may not have asked for: once he could have let go of what he tapped before.</summary>
    Other,

    /// <summary>What he wants, such as "Continue": at once.</summary>
    LeadsOn,

    /// <summary>The cross of what has come: as soon as it could be seen.</summary>
    Closes,

    /// <summary>It has a price or shows an advert: after a pause.</summary>
    Costs,
}
