namespace Velvet.ChipCore;

/// <summary>
/// A cell of yarn: a button of one to three layers, or a strand between two buttons. Only buttons can be hit; a button that has lost
/// its last layer lets go of its strands.
/// </summary>
public sealed partial class Yarn : BlockInterface
{
    private const int MostLayers = 3;

    /// <summary>From the middle of a cell to the middle of a strand that leaves it.</summary>
    public const float StrandOffset = 17;

    /// <summary>Layers of its button; 0 for a strand and for a button that is undone.</summary>
    public int clothButtonLevel;

    /// <summary>The shown button, by its layers.</summary>
    [Fresh] public Dictionary<int, SceneObject> dicClothButton = [];

    /// <summary>The next cell of each line that it belongs to.</summary>
    [Fresh] public Dictionary<Side, Yarn> dicYarn = [];

    /// <summary>The strands that leave it.</summary>
    [Fresh] public Dictionary<Side, SceneObject> dicYarnImg = [];

    public override bool EnableBoosterHammer => clothButtonLevel > 0;
    public override bool CanBeCrushedByNearSlot() => clothButtonLevel > 0;

    public void CreateClothButton(int level)
    {
        if (level is < 1 or > MostLayers) return;
        clothButtonLevel = level;
        if (dicClothButton.ContainsKey(level)) return;
        var button = dicClothButton[level] = ContentAssistant.main.GetItem($"ribbon_0{level}_before", Transform);
        button.Transform.MoveLast();
    }

    public void CreateYarn(Side side)
    {
        if (dicYarnImg.ContainsKey(side)) return;
        var place = new Vector3(StrandOffset * Utils.SideOffsetX(side), StrandOffset * Utils.SideOffsetY(side));
        var strand = dicYarnImg[side] = ContentAssistant.main.GetItem("YarnImg", Transform, place);
        strand.Transform.LocalAngles = new(0, 0, side is Side.Top or Side.Bottom ? 270 : 0);
    }

    public void SetSideYarn(Side side, Yarn yarn) => dicYarn[side] = yarn;

    /// <summary>Takes a layer off, as often as it is hit.</summary>
    public override void BlockCrush(int fromCrushId, int subId)
    {
        if (clothButtonLevel < 1) return;
        if (dicClothButton.Remove(clothButtonLevel, out var button)) World.Destroy(button);
        clothButtonLevel--;
        slot.StartRoutine(UndoLayer(clothButtonLevel));
    }

    public void DestroyBlock()
    {
        if (destroying) return;
        LeaveCell();
        World.Destroy(Owner);
    }
}
