/*
 * Builds the flight of one fish as a chain: an anchor at the place of the split, the path object
 * on it and the fish on that. ShowFlight is called for each target at release, and FadeAtEdges on
 * each later Update until the fish land. The two share flyViews, the fish now in the air. An
 * action on the anchor clears up after FlightTime, apart from the command's own clock.
 */
using Velvet.Actions;
using Velvet.Assets;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>How the fish fly.</summary>
public sealed partial class ElimFishCmd
{
    private readonly List<SceneObject> flyViews = [];

    private void ShowFlight(CellModel target)
    {
        // Leaving early costs only the show: the hits are made from targets, not from these views.
        if (Effects is not { } effects) return;
        effects.ShowEffectAndDestroy("Effects/Particle/cloverB/cloverB_lock", target.row, target.col, 0, FlightTime);
        // Less than two columns away takes path2: from column 4 that is columns 3 to 5, while
        // column 6 takes path1.
        var path = Math.Abs(target.col - element.col) < 2 ? "cloverB_path2" : "cloverB_path1";
        if (AssetUtility.InstantiatePrefab("Effects/Skel/clover_B") is not { } fish) return;
        if (AssetUtility.InstantiatePrefab($"Effects/Path/{path}_SceneObject") is not { } way) return;
        Dress(fish);
        var anchor = new SceneObject("Fish");
        anchor.Transform.HangIn(effects.gridEffectsHolder, new(element.col, element.row, 0));
        way.Transform.HangIn(anchor.Transform);
        fish.Transform.HangIn(way.Transform);
        Start(way, path, target);
        flyViews.Add(fish);
        anchor.RunActions(new JxDelayTime(FlightTime), new JxCallFunc(() =>
        {
            // Off the list before it goes to the pool, so FadeAtEdges cannot touch a pooled fish.
            // Its alpha goes back to 1 because the fading may have left it lower, and the pool may
            // hand it out again.
            flyViews.Remove(fish);
            fish.SetAlpha(1);
            AssetUtility.PoolDestroy(fish);
            AssetUtility.PoolDestroy(way);
            World.Destroy(anchor);
        }));
    }

    private void Dress(SceneObject fish)
    {
        fish.InitSkelAnim($"cloverB_{(int)element.color}", null, false);
        // The look depends on the cell that the fish came from, not on its target.
        fish.ShowSkelAnim(cell is { hasJam: true } ? "cloverB_flying_jam" : "cloverB_flying", true);
        fish.Transform.LocalScale = new(0.6f, 0.6f, 1);
    }

    /// <summary>The drawn path is fitted to the target, and mirrored for one on the left.</summary>
    private void Start(SceneObject way, string path, CellModel target)
    {
        if (way.Get<arcTweenEvent>() is not { } tween) return;
        // Kept from starting by itself, since path, time and goal must be set before Play.
        tween.playAutomatically = false;
        (tween.Values["path"], tween.Values["time"]) = (path, FlightTime);
        tween.SetTargetPos(new(target.col - element.col, target.row - element.row, 0), target.col < element.col);
        tween.Play();
        (way.Get<RotionController>() ?? way.Add<RotionController>()).InitPosition();
    }

    /// <summary>Fish fade over one cell at the edge of the board.</summary>
    private void FadeAtEdges()
    {
        // Without a border the fish keep the alpha they have.
        if (flyViews.Count == 0 || Controller.gridBorder is not { } border) return;
        var half = Controller.boardScale / 2;
        foreach (var fish in flyViews) fish.SetAlpha(border.Visibility(fish.Transform.Position, half, half));
    }
}
