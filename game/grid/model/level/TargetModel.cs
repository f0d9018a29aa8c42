using JxCore;

namespace Velvet.GridCore;

/// <summary>One goal of an attempt, with what is done of it.</summary>
public sealed class TargetModel(TargetConfig conf)
{
    public TargetModel() : this(new TargetConfig(ItemType_N.None, 0, ElementColor.None, 0)) { }

    public TargetConfig conf { get; } = conf;
    public ItemType_N TypeN => conf.type;
    public int subType => conf.subType;
    public ElementColor color => conf.color;
    public int numReq { get; private set; } = conf.num;
    public int numElim { get; private set; }

    /// <summary>How many have arrived at the goal's picture.</summary>
    public int NumFlyArrived { get; set; }

    /// <summary>It asks for all that there are on the board.</summary>
    public bool isDynamic => conf.num == 0;
    public bool isComplete => numElim >= numReq;

    private bool IsElement => TypeN is ItemType_N.Element;
    private bool TakesAnyColor => IsElement && PieceKinds.Of((ElementType)subType).CountsInAnyColor;

    public string GetResourceURL() => conf.GetResourceURL();
    public int GetRemainNum() => Math.Max(numReq - numElim, 0);
    public string GetRemain() => $"type:{TypeN} Color:{color} Rest:{GetRemainNum()} Res:{GetResourceURL()}";

    /// <summary>Whether an item counts for this goal.</summary>
    public bool EqualItem(ItemType_N kind, int subType, ElementColor color) =>
        kind == TypeN && subType == this.subType && (color == this.color || TypeN is ItemType_N.Collection || TakesAnyColor);

    /// <summary>The number of a goal with a fixed one stays.</summary>
    public void AddNumReq(int n)
    {
        if (!isDynamic) return;
        numReq += n;
        PostChange(n);
    }

    /// <summary>Most items are shown when they arrive at the goal's picture, some at once.</summary>
    public void AddNumElim(int n)
    {
        numElim += n;
        if (UpdateTargetsInstantly()) PostChange(-n);
    }

    public bool UpdateTargetsInstantly() => TypeN is ItemType_N.Jam || IsElement && (ElementType)subType is ElementType.CottonCandy;

    public void SetCheatWin() => numElim = numReq;

    private void PostChange(int change) => ModelBinder.OnPropChanged(nameof(ModelPropKey.LevelTargets), new TargetModelChangeInfo(this, change, false));
}
