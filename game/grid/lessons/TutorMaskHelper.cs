namespace Velvet.GridCore;

/// <summary>The veil of a step, with holes over what it is about. Around them runs a line with a golden glow.</summary>
public sealed class TutorMaskHelper : Component
{
    public const float Shaded = 0.6156f, Clear = 0.01f;

    private const float FadeTime = 0.3f;
    private const float CellLine = 6, CardLine = 9;

    private readonly List<Rect> areas = [];

    /// <summary>What the hole is over.</summary>
    public enum TOTUR_UNMASKED_OBJECT
    {
        Targets,
        Moves,
        Other,
    }

    public TOTUR_UNMASKED_OBJECT unmaskedObj { get; private set; } = TOTUR_UNMASKED_OBJECT.Other;

    /// <summary>Covers the whole screen, but for the holes.</summary>
    public required Blocker maskedMain { get; init; }

    /// <summary>Where the counter of moves stands: the hole over it needs no object.</summary>
    public required RectTransform maskMoves { get; init; }
    public required SoftAreas Holes { get; init; }
    public required SoftAreas Line { get; init; }
    public required SoftAreas Glow { get; init; }

    /// <summary>Around all that is lit; none when nothing is.</summary>
    public Rect? Lit => areas.Count > 0 ? areas.Aggregate(VelvetEngine.Rect.Around) : null;

    /// <summary>Darkens the screen, or lets its light back in. Between two steps it stays as it is.</summary>
    public void SetMaskedMainAlpha(bool shaded)
    {
        Tween.KillOf(maskedMain);
        Tween.Fade(maskedMain, shaded ? Shaded : Clear, FadeTime);
    }

    /// <summary>Lights cells of the board, which run into one another.</summary>
    public void CreateMaskHoles(IReadOnlyCollection<GridPosition> cells, Func<GridPosition, Rect> placeOf)
    {
        foreach (var cell in cells)
        {
            var area = placeOf(cell);
            areas.Add(area);
            foreach (var next in (GridPosition[])[cell.Add(0, 1), cell.Add(1, 0)])
                if (cells.Contains(next)) areas.Add(VelvetEngine.Rect.Around(area, placeOf(next)));
        }
        Draw();
    }

    /// <summary>Lights a card of the interface.</summary>
    public void CreateMaskEllipseHole(RectTransform? centre, TOTUR_UNMASKED_OBJECT kind)
    {
        if ((kind is TOTUR_UNMASKED_OBJECT.Moves ? maskMoves : centre) is not { } card) return;
        unmaskedObj = kind;
        areas.Add(ScreenPlace.Of(card));
        Draw();
    }

    /// <summary>What is lit grows as dark as the rest.</summary>
    public void Darken(float seconds) => Tween.Run(seconds, share => Light(1 - share)).On(this);

    public void ResetUIMask()
    {
        Light(1);
        areas.Clear();
        unmaskedObj = TOTUR_UNMASKED_OBJECT.Other;
        Draw();
    }

    private void Light(float strength) => Holes.Strength = Line.Strength = Glow.Strength = strength;

    private void Draw()
    {
        Line.Reach = unmaskedObj is TOTUR_UNMASKED_OBJECT.Other ? CellLine : CardLine;
        Holes.Areas = Line.Areas = Glow.Areas = areas;
    }
}
