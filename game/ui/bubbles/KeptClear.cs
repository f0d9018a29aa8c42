namespace Velvet.Ui;

/// <summary>What padded bubbles leave free on a screen, and where they go instead.</summary>
/// <param name="Card">Stands on the screen by the middle of its lower edge; others move and hide it.</param>
/// <param name="Buttons">How high the buttons at the lower edge reach.</param>
public sealed record KeptClear(RectTransform Card, float Buttons)
{
    /// <summary>Between a bubble and what it leaves free.</summary>
    private const float Air = 12;

    /// <summary>How far down somebody reaches whose head is spoken over.</summary>
    private const float Figure = 150;

    /// <summary>The columns of buttons at both sides.</summary>
    private const float Sides = 184;

    /// <summary>A bubble that stands aside goes up by this share of it, so that its tip can lean to the speaker; at most so far.</summary>
    private const float Rise = 0.5f, MostRise = 80;

    /// <summary>The place nearest to the usual one, and to whoever speaks, where nothing is covered that is to be read or touched.</summary>
    public Vector2 PlaceFor(Vector2 usual, Vector2 size, Vector2 speaker)
    {
        var card = Card.Owner.Active
            ? new Rect(Card.AnchoredPosition.X - Card.Width / 2 - Air, Card.AnchoredPosition.Y - Air, Card.Width + 2 * Air, Card.Height + 2 * Air)
            : default;
        var (best, least) = (usual, float.PositiveInfinity);
        foreach (var x in (ReadOnlySpan<float>)[usual.X, card.Right, card.X - size.X])
        {
            var aside = SpeechBubbleArrow.Overhang(speaker.X - x, size.X);
            var above = MathF.Max(usual.Y, Buttons) + MathF.Min(MathF.Abs(aside) * Rise, MostRise);
            foreach (var y in (ReadOnlySpan<float>)[above, MathF.Min(card.Y, speaker.Y - Figure) - size.Y])
            {
                var place = new Rect(x, y, size.X, size.Y);
                var isFree = !place.Overlaps(card) && !place.Contains(speaker) && y >= Buttons && place.Top <= Screen.Height - BubbleExtension.padding.Top
                    && (x == usual.X || x >= Sides && place.Right <= Screen.Width - Sides);
                var way = (place.Position - usual).Length + 2 * MathF.Abs(aside);
                if (isFree && way < least) (best, least) = (place.Position, way);
            }
        }
        return best;
    }
}
