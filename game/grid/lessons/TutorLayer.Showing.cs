/*
 * Builds up the picture of a step and takes it down again. ShowTutoLayer runs as a routine: it
 * waits for the canvas, lights the cells, opens the taught move, lifts the named things and then
 * shows the text. The dictionary lifted remembers where each thing came from, so that TakeDown can
 * put it back when the step is done or its layer is destroyed early.
 */
using System.Collections;

namespace Velvet.GridCore;

/// <summary>What is lit, lifted and said.</summary>
public sealed partial class TutorLayer
{
    private readonly Dictionary<SceneObject, (Transform? Parent, Vector3 Place, int Index)> lifted = [];

    private IEnumerator ShowTutoLayer(Tween change)
    {
        yield return change;
        if (step.delayShow > 0) yield return Wait.Seconds(step.delayShow);
        if (step.tutoType is USE_PROP && !HasProp())
        {
            TutorManager.Instance!.TutoDone();
            TutorManager.Instance.ActiveNext(0);
            yield break;
        }
        HighLightCells();
        if (step.tutoType is SWAP_TYPE) TeachSwap();
        if (showDelay > 0) yield return Wait.Seconds(showDelay);
        Lift();
        Speak();
        if (step.tutoType is USE_PROP) StartRoutine(PointAtProp());
        // Without a positive touchDelay the routine ends here, and the sign to continue is not
        // switched on.
        if (step.touchDelay <= 0) yield break;
        yield return Wait.Seconds(step.touchDelay);
        Canvas.SetContinueVis(true);
    }

    /// <summary>A player without the prop gets one to learn with. Before it has been unlocked, the step is left out.</summary>
    private bool HasProp()
    {
        // All is true for an empty list, so a step that names no things passes this part of the
        // test.
        if (!step.gameObjNames.All(name => group[name] is { ActiveInScene: true }) || UserModel.Current is not { } user) return false;
        if (user.GetProp(PropsType.Spoon, true) < 1) user.AddProp(PropsType.Spoon, 1, TrackGotSource.none);
        return true;
    }

    private void HighLightCells()
    {
        if (step.hightCells.Count == 0 || Level is not { } level) return;
        // Only the step's own cells are kept in highlightPoses, which CheckCellHighlight reads;
        // the matched cells added below are lit but do not count there.
        highlightPoses.UnionWith(step.hightCells);
        Canvas.MaskLayer.CreateMaskHoles([.. highlightPoses.Union(MatchOfSwap(level))], cell => level.PlaceOf([cell]));
    }

    /// <summary>What the taught swap brings together is lit too.</summary>
    private IEnumerable<GridPosition> MatchOfSwap(LevelController level)
    {
        if (step.ctrlCells is not [var from, var to] || CellAt(level, from) is not { } active || CellAt(level, to) is not { } passive) return [];
        return Engine.Instance!.TrySwapping(active, passive) is { } pair
            ? new[] { pair.activeMatchInfo, pair.passiveMatchInfo }.SelectMany(static match => match?.matchCells ?? []).Select(static cell => cell.pos)
            : [];
    }

    /// <summary>From now on the board takes this one move.</summary>
    private void TeachSwap()
    {
        if (Level is not { } level) return;
        // Places without an active cell are dropped. Once this list has an entry, IsAllowMove
        // refuses every other cell.
        TutorManager.Instance!.CtrlList.AddRange(step.ctrlCells.Select(cell => CellAt(level, cell)).OfType<CellModel>());
        if (step.ctrlCells is [var first, ..]) Canvas.StartHandMove(level.PlaceOf([first]).Center, level.PlaceOf([step.ctrlCells[^1]]).Center);
        if (level.IsShowTutor) (level.IsShowTutor, level.CanUsePropWhenShowTutor) = (false, true);
    }

    /// <summary>First the card of the prop, then the cell that it is for.</summary>
    private IEnumerator PointAtProp()
    {
        // Null differs from both true and false, so the first pass always places the hand; later
        // passes move it only when the prop is picked up or put down.
        var wasAimed = (bool?)null;
        while (Level is { } level && LevelBottomBar.current is { } bar)
        {
            var isAimed = bar.activeProp is not PropsType.None;
            if (isAimed != wasAimed)
            {
                var place = isAimed || lifted.Keys.FirstOrDefault() is not { } card ? level.PlaceOf(step.hightCells).Center : ScreenPlace.PointOf(card.Transform);
                Canvas.StartHandMove(place, place);
            }
            wasAimed = isAimed;
            yield return null;
        }
    }

    /// <summary>Lifts the things that the step is about in front of the veil.</summary>
    private void Lift()
    {
        var canvas = Canvas;
        // A name given twice would make lifted.Add throw on the second round.
        foreach (var name in step.gameObjNames.Distinct())
        {
            var thing = group[name];
            var kind = name switch
            {
                "moves" => TutorMaskHelper.TOTUR_UNMASKED_OBJECT.Moves,
                "target" => TutorMaskHelper.TOTUR_UNMASKED_OBJECT.Targets,
                _ => TutorMaskHelper.TOTUR_UNMASKED_OBJECT.Other,
            };
            // This comes before the null check because the hole for "moves" is taken from
            // maskMoves and needs no thing.
            canvas.MaskLayer.CreateMaskEllipseHole(thing?.Transform as RectTransform, kind);
            if (thing is null) continue;
            var place = thing.Transform;
            if (lifted.Count == 0) canvas.Arrow.AnchoredPosition = ScreenPlace.PointOf(place);
            // The old place must be noted before SetParent, which changes the parent and the
            // index.
            lifted.Add(thing, (place.Parent, place.LocalPosition, place.SiblingIndex));
            place.SetParent(canvas.ActiveLayer);
        }
        if (lifted.Count > 0) canvas.SetArrowDir(step.arrowDir);
    }

    private void Speak()
    {
        var canvas = Canvas;
        canvas.SetNpcWithId(step.npc, step.desc);
        if (step.showCenterBox) canvas.ShowCenterPanel(step.img);
        canvas.SetBottomPanelPos(step.introPos, step.introOffest);
        if (step.introPos == 2 && canvas.MaskLayer.Lit is { } lit) canvas.KeepClearOf(lit);
        // With no box and introPos 0, btnShowed is set here without waiting for OnButoBtnShow;
        // OnTouched ignores touches until it is true.
        if (step is { showCenterBox: false, introPos: 0 }) btnShowed = true;
    }

    /// <summary>Everything goes back to its place.</summary>
    private void TakeDown()
    {
        // Set first, so that OnDestroyed does not take the step down a second time.
        isOver = true;
        TutorManager.Instance?.End(this);
        foreach (var (thing, (parent, place, index)) in lifted)
        {
            if (thing == null) continue;
            // With no parent to return to, the thing would stay behind on the canvas, so it is
            // destroyed.
            if (parent == null)
            {
                World.Destroy(thing);
                continue;
            }
            // The parent comes first, since the local position and the index only have meaning
            // under it.
            thing.Transform.SetParent(parent);
            (thing.Transform.LocalPosition, thing.Transform.SiblingIndex) = (place, index);
        }
        lifted.Clear();
        // Asks the manager's own property, which may be null, because this class's Canvas would
        // build a new canvas while leaving.
        if (TutorManager.Instance?.Canvas is not { } canvas) return;
        canvas.Touched -= OnTouched;
        canvas.OnButoBtnShow -= OnButoBtnShow;
        canvas.Owner.FadeOut();
    }

    private static CellModel? CellAt(LevelController level, GridPosition cell) => level.level.currGrid.GetActiveCellAt(cell.row, cell.col);
}
