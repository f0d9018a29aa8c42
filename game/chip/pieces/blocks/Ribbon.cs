using System.Collections;

namespace Velvet.ChipCore;

/// <summary>A piece of a ribbon. Its knots can be cut; when the last one of a chain is gone, the chain rolls up from there.</summary>
public sealed partial class Ribbon : BlockInterface
{
    private const int MostKnots = 3;

    private static readonly Vector3 OverChips = new(0, 0, -10);

    /// <summary>By the layers that are left, with the seconds that they take.</summary>
    private static readonly (SpawnStringEffectType Effect, float Seconds)[] Cuts =
        [(SpawnStringEffectType.RemoveKnotHP1, 1), (SpawnStringEffectType.RemoveKnotHP2, 0.75f), (SpawnStringEffectType.RemoveKnotHP3, 0.75f)];

    /// <summary>It rolls up with its next hit.</summary>
    public bool CanRemoveRibbon;

    /// <summary>The rolling was handed on to it.</summary>
    public bool checkRemove;

    /// <summary>Its shape: H, V, a corner such as TL, or an end such as ST.</summary>
    public string curRibbonName = "";

    /// <summary>The shown knot, by its layers.</summary>
    [Fresh] public Dictionary<int, SceneObject> dicKnot = [];
    public int knotLevel;
    public Voice? loopSound;
    public Ribbon? nextRibbon;
    public Ribbon? prevRibbon;

    /// <summary>The side from which the rolling reaches it.</summary>
    public Side startDir;

    public override bool EnableBoosterHammer => knotLevel > 0;
    public override bool CanBeCrushedByNearSlot() => knotLevel > 0;

    public override void Initialize() { }

    public void Initialize(string ribbonName)
    {
        base.Initialize();
        nextRibbon = prevRibbon = null;
        curRibbonName = ribbonName;
    }

    public void CreateKnot(int level, string ribbonName)
    {
        if (level is < 1 or > MostKnots || dicKnot.ContainsKey(level)) return;
        (knotLevel, curRibbonName) = (level, ribbonName);
        var knot = dicKnot[level] = ContentAssistant.main.GetItem($"Obstacle_Knot_{level}", Transform);
        knot.Transform.LocalRotation = RibbonShape.KnotTurn(ribbonName);
        knot.Transform.MoveLast();
    }

    /// <summary>The neighbour that one comes to from another one; none at the end of a chain.</summary>
    public Ribbon? GetOtherRibbon(Ribbon? startRibbon) => prevRibbon != startRibbon ? prevRibbon : nextRibbon != startRibbon ? nextRibbon : null;

    public override void BlockCrush(int fromCrushId, int subId)
    {
        if (knotLevel > 0)
        {
            if (dicKnot.Remove(knotLevel, out var knot)) World.Destroy(knot);
            knotLevel--;
            StartRoutine(CutKnot(knotLevel));
        }
        else if (CanRemoveRibbon)
        {
            CanRemoveRibbon = false;
            StartRoutine(RollUp());
        }
    }

    public void RemoveCurrentRibbon()
    {
        if (destroying) return;
        LeaveCell();
        World.Destroy(Owner);
    }

    private IEnumerator CutKnot(int left)
    {
        SoundSFX.PlayCap(SFXIndex.RibbonCut);
        if (left == 0 && BoardManager.CheckCanRemoveRibbonBlock(this))
        {
            BoardManager.ReplaceRibbonLink(this);
            HidePicture();
            ShowTurned(SpawnStringEffectType.RemoveRibbonStart, RibbonShape.KnotTurn(curRibbonName), 1.167f);
            yield return Wait.Seconds(1.167f);
            PassOn();
            RemoveCurrentRibbon();
            yield break;
        }
        var (effect, seconds) = Cuts[left];
        ShowTurned(effect, RibbonShape.KnotTurn(curRibbonName), seconds);
        yield return Wait.Seconds(seconds);
        // Further hits may have taken more meanwhile.
        CreateKnot(knotLevel, curRibbonName);
    }

    private void HidePicture()
    {
        GetBelow<SpriteRenderer>()?.Enabled = false;
    }

    private SceneObject? ShowTurned(SpawnStringEffectType type, Quaternion turn, float seconds)
    {
        var effect = ShowEffectOn(slot.Transform, type, OverChips, seconds);
        if (effect != null) effect.Transform.LocalRotation = turn;
        return effect;
    }
}
