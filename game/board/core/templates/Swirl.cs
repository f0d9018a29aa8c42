namespace Velvet.BoardCore;

/// <summary>The water of a portal.</summary>
public sealed class Swirl : LookPart
{
    /// <summary>Degrees a second.</summary>
    private const float Speed = 130;

    public required SpriteRenderer Picture { get; init; }

    /// <summary>One for each look of the portal.</summary>
    public List<Sprite> Pictures { get; init; } = [];

    /// <summary>1 in a portal that draws pieces in, -1 in one that throws them out.</summary>
    public int Way { get; init; }

    public override void Suit(int look) => Picture.Sprite = Pictures[look];

    protected override void OnFrame() => Picture.Transform.LocalAngles = new(0, 0, -Way * Speed * Clock.Now % 360);
}
