using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Milk on the floor: it runs along a road, or rises row by row.</summary>
public sealed partial class Slot
{
    /// <summary>Seconds that the picture of running milk is seen.</summary>
    private const float FillingMilkEffectTime = 1.017f;

    /// <summary>Seconds in which milk rises by a row.</summary>
    private const float RiseTime = 0.4f;

    /// <summary>Half the time until a cell is full.</summary>
    private const float HalfFill = 0.12f;

    /// <summary>Sides from which milk already came in.</summary>
    private readonly List<Side> fillingSide = [];

    private bool isFilling;

    /// <summary>Milk has begun to run in.</summary>
    [Fresh] public bool isFillSweet { get; private set; }
    [Fresh] public bool IsFilledSweet { get; private set; }
    [Fresh] public int fillMilkFrameCount { get; private set; }
    [Fresh] public SpriteRenderer? MilkLayer { get; private set; }

    /// <summary>Full enough to run on to a corner.</summary>
    public bool IsEnableContinuousDiagonalFill() => fillMilkFrameCount > 0;

    /// <summary>Whether milk runs into the neighbour on a side, or has done so.</summary>
    public bool IsFillingAt(Side side) => this[side] is { isFillSweet: true };

    /// <summary>Shows the milk of a level in which it rises.</summary>
    public void FillMilkTile() => ShowMilk(true);

    /// <summary>The same from its bottom up, a little later towards the sides of the board.</summary>
    public void RaiseMilkTile()
    {
        if (MilkLayer == null) return;
        FillMilkTile();
        var milk = MilkLayer.Transform;
        Tween.Run(RiseTime, Fill).Ease(Ease.OutBack).Delay(Math.Abs(x - BoardManager.width / 2) * 0.04f).On(this);

        void Fill(float share)
        {
            milk.LocalScale = new(1, share, 1);
            milk.LocalPosition = milk.LocalPosition.WithY((share - 1) * BoardManager.slotoffset / 2);
        }
    }

    /// <summary>Lets milk run in from the neighbours that are full, and from the gate.</summary>
    public void FillMilk()
    {
        if (IsFilledSweet || isFilling) return;
        isFilling = true;
        var (straight, diagonal) = FindInflows();
        ShowMilk(false);
        if (diagonal.Count > 0) Pour(SpawnStringEffectType.FillingSweetMilkDiagonal, diagonal);
        else Pour(SpawnStringEffectType.FillingSweetMilk, straight);
        StartRoutine(FillingMilk());
        StartRoutine(WaitNextFrameMilkFill());
    }

    private void GenerateMilkLayer()
    {
        MilkLayer = NewLayer("MilkLayer").Get<SpriteRenderer>();
        ShowMilk(false);
    }

    /// <summary>The angles from which milk comes, past edges and past corners.</summary>
    private (List<float> Straight, List<float> Diagonal) FindInflows()
    {
        List<float> straight = [], diagonal = [];
        var data = Board.boardData;
        if (data.gateEnterX == x && data.gateEnterY == y && Enter(BoardManager.GetGateDirection(x, y)) is { } gate) straight.Add(gate);
        foreach (var side in Utils.allSides)
        {
            if (this[side] is not { IsFilledSweet: true }) continue;
            if (!Utils.IsDiagonalSide(side))
            {
                if (Enter(side) is { } angle) straight.Add(angle);
            }
            else if (straight.Count == 0 && (IsFillingAt(Utils.SideHorizontal(side)) || IsFillingAt(Utils.SideVertical(side))) && Enter(side) is { } angle)
            {
                diagonal.Add(angle);
            }
        }
        return (straight, diagonal);
    }

    /// <summary>Milk comes from each side once.</summary>
    private float? Enter(Side side)
    {
        if (fillingSide.Contains(side)) return null;
        fillingSide.Add(side);
        return side switch
        {
            Side.Top or Side.TopLeft => 180,
            Side.Right or Side.TopRight => 90,
            Side.Left or Side.BottomLeft => -90,
            _ => 0,
        };
    }

    private void Pour(SpawnStringEffectType kind, List<float> angles)
    {
        foreach (var angle in angles)
        {
            if (SpawnStringEffect.GetSpawnEffectObject(kind) is not { } milk) continue;
            (milk.Transform.Position, milk.Transform.LocalAngles) = (Transform.Position, new(0, 0, angle));
            SpawnPool.Despawn(milk, FillingMilkEffectTime);
            GameMain.main.CountMilkEffect(FillingMilkEffectTime);
        }
    }

    private IEnumerator FillingMilk()
    {
        (fillMilkFrameCount, IsFilledSweet) = (0, false);
        yield return Wait.Seconds(HalfFill);
        fillMilkFrameCount = 1;
        yield return Wait.Seconds(HalfFill);
        ShowMilk(true);
        (IsFilledSweet, isFilling) = (true, false);
        if (Board.boardData.IsExitPosition(x, y)) Board.StartEffectLanternwayGateFillMilk(false);
    }

    private IEnumerator WaitNextFrameMilkFill()
    {
        yield return Wait.EndOfFrame;
        isFillSweet = true;
    }

    /// <summary>The milk and the light on it.</summary>
    private void ShowMilk(bool isOn)
    {
        if (MilkLayer == null) return;
        MilkLayer.Enabled = isOn;
        MilkLayer.Transform.GetChild(0).Owner.Active = isOn;
    }
}
