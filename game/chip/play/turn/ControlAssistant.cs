namespace Velvet.ChipCore;

/// <summary>Turns the pointer into swaps: a chip is drawn to a side, or touched and then its neighbour.</summary>
public sealed partial class ControlAssistant : Component
{
    /// <summary>A shorter way of the pointer, in pixels of the screen, is a touch.</summary>
    public const float swapMinimumMagnitude = 30;

    /// <summary>As long as it leads less plainly to one side, the pointer may still turn, and swaps only when it is let go.</summary>
    private const float PlainSwipe = 48;

    /// <summary>Seconds that a touched chip waits for its neighbour.</summary>
    private const float WaitingLimitTime = 1;

    private Chip? pressedChip;
    private Vector2 pressPoint;
    private float waitingTimeAfterFirstTap;

    static ControlAssistant() => World.OnReset(static () => main = null!);

    public static ControlAssistant main { get; private set; } = null!;

    /// <summary>The cell under the pointer.</summary>
    public Slot? GetSlotFromTouch() => Camera.Main is { } camera ? Colliders.Under(camera, Pointer.Position)?.Get<Slot>() : null;

    public void ReleasePressedChip() => pressedChip = null;

    /// <summary>What a pointer does that has moved so far since it pressed the chip.</summary>
    public void CheckSwap(Vector2 move)
    {
        if (!MayAct())
        {
            ReleasePressedChip();
        }
        else if (move.Length < swapMinimumMagnitude)
        {
            if (pressedChip is { parentSlot.slot.canBeControl: false }) ReleasePressedChip();
            else pressedChip?.OnClick();
        }
        else
        {
            foreach (var side in Utils.straightSides)
                if (pressedChip is not null && IsToward(move, side)) Draw(pressedChip, side);
            ReleasePressedChip();
        }
    }

    protected override void OnCreate() => main = this;

    protected override void OnFrame()
    {
        if (Clock.TimeScale == 0 || GameMain.main is not { isGameResult: false } level) return;
        if (pressedChip == null) pressedChip = null;
        // A touch that seeks a cell for a booster moves nothing.
        if (Match3GameUI.Instance.boosterPanelView.IsAiming) return;
        if (joined.Count > 0) DrawLine();
        else if (Pointer.WentDown) Press();
        else if ((Pointer.IsDown || Pointer.WentUp) && pressedChip is not null) Drag();
        else if (pressedChip is not null && level.isPlaying && (waitingTimeAfterFirstTap += Clock.Delta) > WaitingLimitTime) ReleasePressedChip();
    }

    /// <summary>Whether a move would be taken now.</summary>
    public static bool MayAct()
    {
        var level = GameMain.main;
        return level.canSwap && level.isPlaying && level.CanIWait()
            && level is { isConnectedLanternway: false, isGameResult: false, isTurnResultEnd: true, MoveCount: > 0, canBombCandyFactory: false }
            && !level.IsGameSuccess(true) && !GameMain.IsCovered && Slot.isFirstJellyComplete;
    }

    /// <summary>A neighbour of the chip that waits is swapped with it; any other chip waits from now on.</summary>
    private void Press()
    {
        if (GetSlotFromTouch() is not { } cell)
        {
            ReleasePressedChip();
            return;
        }
        if (pressedChip is { parentSlot: { } held } chip && Array.Find(Utils.straightSides, side => held[side] == cell) is var side && held[side] == cell)
        {
            if (MayAct()) Draw(chip, side);
            ReleasePressedChip();
            return;
        }
        if (cell.GetBlock() is FruitsBox box && box != null)
        {
            BeginLine(box);
            return;
        }
        (pressedChip, pressPoint, waitingTimeAfterFirstTap) = (cell.GetChip(), Pointer.Position, 0);
        if (pressedChip is not null) CheckSwap(Vector2.Zero);
        else if (cell.GetBlock() is { } block && block != null && MayAct()) AnimationAssistant.Knock(block);
    }

    private void Drag()
    {
        var (move, cell) = (Pointer.Position - pressPoint, GetSlotFromTouch());
        var isSwipe = move.Length >= swapMinimumMagnitude && (Pointer.WentUp || Swipe.Lead(move) >= PlainSwipe);
        // A quick pointer is beside the board before it was seen on the neighbour, and one that slips over the rim may still turn.
        var leadsAway = isSwipe && cell is null && !LeadsToNeighbour(move);
        if (leadsAway || cell?.GetBlock() != null) AnimationAssistant.ShakeChip(pressedChip);
        if (leadsAway) ReleasePressedChip();
        else if (isSwipe) CheckSwap(move);
    }

    private bool LeadsToNeighbour(Vector2 move) =>
        pressedChip?.parentSlot is { } held && Array.Exists(Utils.straightSides, side => IsToward(move, side) && held[side] is { canBeControl: true });

    private static bool IsToward(Vector2 move, Side side)
    {
        var way = new Vector2(Utils.SideOffsetX(side), Utils.SideOffsetY(side));
        return Vector2.Dot(move.Normalized, way) >= 0.7071f;
    }

    /// <summary>A chip is drawn to a side: it is swapped with its neighbour, or rolls.</summary>
    public static void Draw(Chip chip, Side side)
    {
        if (chip.parentSlot is not { } cell || cell[side] is not { } near || !near.canBeControl) return;
        if (chip is CandyChip candy && !MixesWith(near) && GameMain.main.CanIMatch()) Roll(candy, cell.slot, near, side);
        else chip.Swap(side);
    }

    private static bool MixesWith(Slot near) =>
        near.GetBlock() == null && near.GetChip() is { } chip && BombMixEffect.ContainsPair(ChipType.CandyChip, chip.chipType);

    private static void Roll(CandyChip candy, Slot cell, Slot near, Side side)
    {
        if (!GameMain.CanRoll(cell, near)) return;
        GameMain.main.TurnStart();
        GameMain.main.TurnEnd();
        candy.Roll(side);
    }
}
