/*
 * Draws an arrow on a cell and passes the display on from cell to cell against the fall. Play
 * picks picture, angle and slide from the board's drop direction and starts Show, which early in
 * its run calls Play on the displayers of the cells that GravityReference gives. Disable puts Fade
 * in place of whatever runs; clicks on items reach it through a static event. Play, Disable and
 * OnDisabled stop what runs, so that two routines do not write the arrow's colour at once.
 */
using System.Collections;
using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>Shows with an arrow which way pieces fall through a cell, and lets the cells upstream follow. A touch on a piece lets all arrows fade.</summary>
public sealed class GravityDisplayer : Component
{
    private const float ShowTime = 0.8f, FadeTime = 0.3f;

    /// <summary>The share of its time after which the next cell begins.</summary>
    private const float NextShare = 0.15f;
    private const float Slide = 0.52f;
    private const int AbovePieces = 6;

    private static readonly Vector3 Offset = new(0, 0, -10);
    /// <summary>
    /// Over a ShowTime of 0.8 seconds the arrow is fully visible from 0.24 to 0.56 seconds.
    /// </summary>
    private static readonly Curve AlphaCurve = Curve.Through((0, 0), (0.3f, 1), (0.7f, 1), (1, 0));
    private static readonly Curve PositionCurve = Curve.Through((0, 0), (1, 1));

    private readonly SpriteRenderer target = new() { Color = Color.White.WithA(0), Height = 0.7f, SortingOrder = AbovePieces };
    private Transform arrow = null!;
    private Board board = null!;

    /// <summary>
    /// The flag is static and belongs to no single board, so a reset of the world has to set it
    /// back.
    /// </summary>
    static GravityDisplayer() => World.OnReset(ClearData);

    /// <summary>No arrow has pointed anywhere but down.</summary>
    public static bool useDefaultGravity { get; private set; } = true;

    public static void ClearData() => useDefaultGravity = true;

    public void Play()
    {
        StopAllRoutines();
        var side = board.Drop_Dir;
        // Once false, it stays false until ClearData runs, whatever direction later cells have.
        useDefaultGravity &= side == DROP_DIR.U;
        target.Sprite = Resources.Picture(side == DROP_DIR.List ? "workshop/way-list" : "workshop/way-down");
        // The picture points down, which suits U without a turn. L turns it by 90 degrees so that
        // it points right, the way GetDropPosition slides it; List neither turns nor slides.
        arrow.LocalAngles = new(0, 0, side switch { DROP_DIR.D => 180, DROP_DIR.L => 90, DROP_DIR.R => -90, _ => 0 });
        StartRoutine(Show(GetDropPosition(side)));
    }

    public void Disable()
    {
        StopAllRoutines();
        StartRoutine(Fade());
    }

    /// <summary>How far the arrow slides: the way that pieces fall.</summary>
    public static Vector3 GetDropPosition(DROP_DIR side) => side switch
    {
        DROP_DIR.U => new(0, -Slide),
        DROP_DIR.D => new(0, Slide),
        DROP_DIR.L => new(Slide, 0),
        DROP_DIR.R => new(-Slide, 0),
        _ => Vector3.Zero,
    };

    protected override void OnCreate()
    {
        board = Get<Board>()!;
        var child = new SceneObject("Way") { target };
        arrow = child.Transform;
        Owner.Add(child);
    }

    protected override void OnEnabled() => Item.OnItemClick += OnClickItem;

    protected override void OnDisabled()
    {
        // The event is static: a handler left on it would keep this object alive and still be
        // called after it was switched off.
        Item.OnItemClick -= OnClickItem;
        StopAllRoutines();
        target.Color = default;
    }

    private void OnClickItem(Item item) => Disable();

    private IEnumerator Show(Vector3 way)
    {
        arrow.LocalPosition = Offset;
        var hasPassedOn = false;
        for (var time = 0f; time < ShowTime; time += Clock.Delta)
        {
            var share = time / ShowTime;
            // While the panel is fixed the arrow stays as it was last drawn, but time runs on and
            // the next cells still get their turn.
            if (!board.IsPanelFixed)
            {
                target.Color = Color.White.WithA(AlphaCurve.At(share));
                arrow.LocalPosition = Offset + way * PositionCurve.At(share);
            }
            // The flag lets this happen once in a run, in the first frame after 0.12 of the 0.8
            // seconds.
            if (!hasPassedOn && share > NextShare)
            {
                hasPassedOn = true;
                foreach (var cell in board.GravityReference()) cell.Get<GravityDisplayer>()?.Play();
            }
            yield return null;
        }
        // The last share drawn lies below 1, so a trace of the arrow could remain without this.
        target.Color = Color.White.WithA(0);
    }

    private IEnumerator Fade()
    {
        // Fading starts from what is visible now, so there is no jump: from 0.6 it is down to 0.3
        // after 0.15 seconds.
        var alpha = target.Color.A;
        for (var time = 0f; time < FadeTime; time += Clock.Delta)
        {
            if (!board.IsPanelFixed) target.Color = Color.White.WithA(alpha * (1 - time / FadeTime));
            yield return null;
        }
        target.Color = Color.White.WithA(0);
    }
}
