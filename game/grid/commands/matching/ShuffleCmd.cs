/*
 * Animates pieces that already belong to their new cells while their views still stand at the old
 * ones. Start builds one action sequence per view, and ShuffleAnim returns its length. The longest
 * of these times the call to Done, so there is no Update. Settle, the last action of each flight,
 * undoes what was changed for it. Without a grid view or a camera the command ends at once.
 */
using Velvet.Actions;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>
/// Whirls shuffled pieces round the middle of the board to their new cells. It belongs to no round: who starts it waits for its end.
/// </summary>
public sealed class ShuffleCmd(List<CellModel> cellList) : BaseCommand
{
    private const string FlightLayer = "Grid";
    private const string RestLayer = "Default";
    private const int FlightOrder = 20;

    /// <summary>Seconds.</summary>
    private const float EffectDelay = 0.2f, SecondEffectDelay = 0.25f, FlightDelay = 0.6f, WhirlTime = 1.4f;

    /// <summary>The whirl begins so far from the middle and narrows.</summary>
    private const float WhirlStart = 3, WhirlEnd = 0.9f;
    private const float StartTurn = -30;

    /// <summary>Pieces whose cell is nearer to the middle fly out of the whirl more slowly.</summary>
    private const float Near = 2;

    public override void Start()
    {
        if (GridView is not { } grid || Controller.gridCamera is not { } camera)
        {
            Done();
            return;
        }
        var centre = new Vector3(camera.viewport.centerX, camera.viewport.centerY);
        var longest = 0f;
        foreach (var cell in cellList)
        {
            if (grid.GetElement(cell.element) is { } view) longest = Math.Max(longest, ShuffleAnim(view, cell, centre));
        }
        // The effects start at 0.2 s and 0.45 s, before the pieces set off at 0.6 s.
        JxActionManager.RunActions(
            new JxDelayTime(EffectDelay), new JxCallFunc(() => EffectController.current?.ShowShuffleElim(centre)),
            new JxDelayTime(SecondEffectDelay), new JxCallFunc(() => EffectController.current?.ShowShuffleHoleElim(centre)));
        JxActionManager.RunActions(new JxDelayTime(longest), new JxCallFunc(Done));
        SoundManager_N.Instance?.Shuffle();
    }

    public override string ToString() => nameof(ShuffleCmd);

    /// <summary>Out of its old place, round the middle, and past its new cell back into it; the seconds that it takes.</summary>
    private static float ShuffleAnim(Element view, CellModel cell, Vector3 centre)
    {
        Controller.gridMask?.UnmaskSceneObject(view.Owner);
        Lift(view, FlightLayer, FlightOrder);

        var from = view.Transform.LocalPosition.WithZ(0);
        // The entry point lies 3 cells from the middle, in the piece's direction turned by -30
        // degrees. For a piece nearer than that the factor exceeds 1, so Lerp has to go on past
        // its second point.
        var whirl = Around(centre, MathUtil.Lerp(centre, from, WhirlStart / NotZero((from - centre).Length)), StartTurn);
        var to = new Vector3(cell.col, cell.row);
        var distance = NotZero((to - centre).Length);
        var isNear = distance < Near;
        // Pieces overshoot before they settle: a cell 5 away is passed to 5.5, while one at
        // distance 1 is first flown past to 1.4 * 1.1 = 1.54.
        var beyond = MathUtil.Lerp(centre, to, MathF.Max((to - centre).Length, isNear ? 1.4f : Near) / distance * 1.1f);

        var startAngle = AngleOf(whirl - centre);
        // One full round plus the rest that leads to the angle of the overshoot point. The double
        // remainder keeps that rest from 0 to below 360, since % keeps the sign: from 10 to 100
        // degrees, -90 becomes 270 and the turn 630, and 10 - 630 = -620 is the same angle as 100.
        var turn = 360 + ((startAngle - AngleOf(beyond - centre)) % 360 + 360) % 360;
        var flight = new JxSequence(
            new JxDelayTime(FlightDelay),
            new JxEaseIn(new JxMoveTo(0.25f, whirl), 1),
            new JxRotateMoveRoundTo(WhirlTime, WhirlEnd, WhirlStart, centre, startAngle, -turn),
            new JxSpawn(new JxRotateTo(0.12f, Vector3.Zero), new JxMoveTo(isNear ? 0.4f : 0.25f, beyond)),
            new JxMoveTo(0.06f, MathUtil.Lerp(centre, to, 1.05f)),
            new JxMoveTo(0.23f, MathUtil.Lerp(centre, to, 0.95f)),
            new JxMoveTo(0.23f, to),
            new JxCallFunc(() => Settle(view)));
        view.RunAction(flight);
        return flight.Duration;
    }

    private static void Settle(Element view)
    {
        // The view may have been destroyed during the flight.
        if (view == null) return;
        view.Transform.LocalRotation = Quaternion.Identity;
        view.ResetPosition();
        Lift(view, RestLayer, 0);
        // The mask was taken off for the flight and returns just to views that are marked for it.
        if (view.isGridMasked) LevelController.Current?.gridMask?.MaskSceneObject(view.Owner);
    }

    private static void Lift(Element view, string layer, int order)
    {
        view.SetSortingLayer(layer);
        view.Owner.SetSortingOrder(order);
    }

    private static Vector3 Around(Vector3 centre, Vector3 place, float degrees) => centre + Quaternion.AboutZ(degrees) * (place - centre);

    private static float AngleOf(Vector3 way) => MathF.Atan2(way.Y, way.X) * Numbers.Degrees;

    /// <summary>
    /// Keeps the divisions above valid for a piece or cell exactly in the middle; the offset is
    /// zero there, so the point stays at the middle whatever the factor.
    /// </summary>
    private static float NotZero(float length) => length > 0 ? length : 1;
}
