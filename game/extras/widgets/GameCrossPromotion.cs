namespace Velvet.Extras;

/// <summary>A banner for another game: one of its pictures, and the page that a touch opens.</summary>
public sealed class GameCrossPromotion : Component
{
    public required Image banner { get; init; }
    public required Sprite[] sprites { get; init; }

    /// <summary>Its page in the shop of the player's device, where it has one.</summary>
    public string gplink { get; init; } = "";
    public string weblink { get; init; } = "";

    /// <summary>The page of the shop goes first, then the one of the web.</summary>
    public void ButtonPressed()
    {
        if (gplink.Length == 0 || !Links.Open(gplink)) Links.Open(weblink);
    }

    protected override void OnFirstFrame()
    {
        if (sprites.Length > 0) banner.Sprite = sprites[RandomSource.Range(0, sprites.Length)];
    }
}
