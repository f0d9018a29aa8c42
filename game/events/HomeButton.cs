namespace Velvet.Activities;

/// <summary>Where an event stands at home, and what it looks like there.</summary>
/// <param name="Place">Those with a lower number stand above it.</param>
public sealed record HomeButton(string Name, bool IsLeft, int Place, [Names<Sprite>] string Picture)
{
    /// <summary>Its name, told while it calls and has no time to tell.</summary>
    [NamesText] public string NameKey { get; init; } = "";
}
