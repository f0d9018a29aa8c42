/*
 * Turns a hit, a spread or a birth on the board into a sound, a particle effect or both. The
 * methods read the model behind a view, choose a path from it and pass that on to
 * ShowEffectAndDestroy, mostly through ShowAt. That call hangs the effect in gridEffectsHolder
 * unless a parent is given, and removes it after its duration. The model must already be set on
 * the view, except in PlayComplexBornEffect, which accepts a view without one.
 */
namespace Velvet.GridCore;

/// <summary>What is seen and heard when things on the board are hit, spread and appear.</summary>
public sealed partial class EffectController
{
    private const string Particles = "Effects/Particle/";

    /// <summary>The crumbs and the sound of a piece that was hit.</summary>
    public void PlayElimElementEffect(Element view)
    {
        var (piece, look) = (view.element!, view.Look);
        if (SoundManager_N.Instance is { } sounds) look.Sound?.Invoke(sounds, piece);
        // A fly mob is in the air, so it goes in front of the board.
        if (piece is { isFlyMob: true, isDead: true }) view.Transform.SetParent(gridEffectsHolder, keepWorld: false);
        // No crumbs from the look means no effect. Otherwise the look decides the path, the
        // seconds and the delay for this very piece.
        if (look.Crumbs(piece) is { } crumbs) ShowAt(view, crumbs.Effect, crumbs.Seconds, crumbs.Delay);
    }

    /// <summary>
    /// A bubble shows its crumbs only when hp is 1 or less, so at hp 2 nothing is seen; other types
    /// show them at any hp. The pretzel sound does not depend on hp.
    /// </summary>
    public void PlayBreakObstacleEffect(Obstacle view, int hp)
    {
        var obstacle = view.obstacle!;
        if (obstacle.type is ObstacleType.Pretzel) SoundManager_N.Instance?.BreakPretzel();
        if (obstacle.type is not ObstacleType.Bubble || hp <= 1) ShowAt(view, Particles + obstacle.kind.Crumbs);
    }

    public void PlayCrushAdditionEffect(Addition view)
    {
        if (view.addition!.kind.Crumbs is { Length: > 0 } crumbs) ShowAt(view, Particles + crumbs);
    }

    public void PlayAddAdditionEffect(Addition view)
    {
        // ShowAt reads the place of the view now, so the effect appears there 0.2 seconds later
        // even if the view has moved by then.
        if (view.addition!.IsHoney) ShowAt(view, Particles + "honey/honey_spread", delay: 0.2f);
    }

    /// <summary>A special piece is born.</summary>
    public void PlayComplexBornEffect(Element view)
    {
        if (view.element is { isBomb: true } bomb)
        {
            PlayBornSound((BombType)bomb.subType);
            // As a child of the piece the effect moves along with it. The small negative z puts it
            // just in front.
            ShowEffectAndDestroy(Particles + "bomb/bomb", new Vector3(0, 0, -0.001f), 0, 1, parent: view.Transform);
        }
        // This runs for every view, also for one whose element is missing or is no bomb.
        view.ShowBombAnim();
    }

    /// <summary>
    /// The column becomes x and the row becomes y: row 2, column 5 is shown at (5, 2, 0) of the
    /// parent.
    /// </summary>
    public void ShowBombFormEffect(int row, int col, Transform? parent = null) => ShowEffectAndDestroy(Particles + "bomb/bomb", row, col, 0, 1, parent: parent);
    public void ShowJamSpreadEffect(int row, int col) => ShowEffectAndDestroy(Particles + "jam/jam_spread", row, col, 0, 5);

    private static void PlayBornSound(BombType type)
    {
        if (SoundManager_N.Instance is not { } sounds) return;
        switch (type)
        {
            case BombType.Horizontal or BombType.Vertical:
                sounds.CreateStripedBomb();
                break;
            case BombType.Square:
                sounds.CreateSquareBomb();
                break;
            case BombType.Color:
                sounds.CreateColorBomb();
                break;
            case BombType.Cross:
                sounds.CreateCrossBomb();
                break;
        }
    }

    /// <summary>
    /// The local position of the view is used as a position in gridEffectsHolder, so it fits only
    /// while both count in cells from the same origin.
    /// </summary>
    private void ShowAt(ItemView view, [Names<SceneObject>] string path, float duration = 1, float delay = 0) =>
        ShowEffectAndDestroy(path, view.Transform.LocalPosition.WithZ(0), delay, duration);
}
