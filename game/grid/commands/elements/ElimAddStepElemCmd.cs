/*
 * Adds the subType of the piece to the moves of the level when the command is done, and flies a
 * copy of its view to the counter. ShowFlight makes the copy from the piece's view before
 * base.Done runs, and after 0.84 seconds Fly sends it off with a trail. Both run as actions and
 * callbacks of the copy, so the flight outlasts the command. The counter hears of the new number
 * only from the callback of the copy's flight.
 */
using Velvet.Actions;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>A piece gives moves at once, and shows them flying to their counter.</summary>
public sealed class ElimAddStepElemCmd(ElementModel element) : ElimElementCmd(element, -1)
{
    private const float TimeToShow = 0.84f;

    /// <summary>Out of sight, where a new view waits for its place.</summary>
    private static readonly Vector3 Nowhere = new(-1000, -1000, 0);

    /// <summary>After a won level moves are worth nothing.</summary>
    protected override void Done()
    {
        ShowFlight();
        if (Controller.PlayStep != LevelPlayStep.JammingTime) Controller.level.moves += _element.subType;
        base.Done();
    }

    private void ShowFlight()
    {
        // Without a view, effects or a copy nothing flies, but Done still gives the moves.
        if (_view == null || Effects is not { } effects || AssetUtility.CreateElement(_element, false) is not { } copy) return;
        copy.Transform.LocalPosition = Nowhere;
        copy.ShowAnim("AddStep_show", false);
        effects.ShowEffectAndDestroy("Effects/Particle/target/target_flying", _element.row, _element.col, 0, 2);
        copy.Transform.Position = _view.Transform.Position;
        copy.Transform.SetParent(effects.uiEffectsHolder, true);
        copy.Transform.LocalPosition = copy.Transform.LocalPosition.WithZ(0);
        // Kept for the callback, which then reads the same level even if the controller has
        // another by that time. The moves are read when the copy's flight ends, so changes made
        // during it are included.
        var level = Controller.level;
        copy.RunActions(new JxDelayTime(TimeToShow), new JxCallFunc(() => Fly(effects, copy, level)));
    }

    private static void Fly(EffectController effects, Element copy, LevelModel level)
    {
        var trail = AssetUtility.InstantiatePrefab("Effects/Particle/target/target_flying2");
        if (trail != null)
        {
            // Hung beside the copy at the same local position, so that both set out from one
            // point.
            trail.Transform.HangIn(copy.Transform.Parent, copy.Transform.LocalPosition);
            effects.ItemFlyToTargetByAnimCurve(trail, 0, true, 1, EffectController.CURVE_COLLECTION, null, false, true);
        }
        effects.ItemFlyToTargetByAnimCurve(
            copy.Owner, 0, true, 0, EffectController.CURVE_COLLECTION,
            () => EventManager.ExecuteEvent(LevelTopBar.MOVES_START_UPDATE, level.moves), false, false);
    }
}
