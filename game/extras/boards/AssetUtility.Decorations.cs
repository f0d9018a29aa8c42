using System.Runtime.CompilerServices;
using Velvet.GridCore;
using Velvet.Skeletons;
using static Velvet.GridCore.LookParts;

namespace Velvet.Assets;

/// <summary>What could decorate a board of the house: lights over portals, water, a star that is stamped on it, a curtain and a fairy.</summary>
public static partial class AssetUtility
{
    private const string PortalLights = "Effects/Particle/Teleporters/Teleporters_";
    private const string LevelCurtains = "Level/Bg/Curtains", FairyEnter = "Level/Bg/fairy_Enter";
    private const float WaterAlpha = 0.7f;

    /// <summary>Light that sinks into a cell from which pieces leave.</summary>
    public static PortalView? CreatePortalIn(CellModel model) => LayPortal(PortalLights + "htn", model);

    /// <summary>Light that rises from a cell where pieces arrive.</summary>
    public static PortalView? CreatePortalOut(CellModel model) => LayPortal(PortalLights + "top", model);

    /// <summary>Water over a cell, which can be looked through.</summary>
    public static Transform? CreateWaterView()
    {
        if (Hold(Additions, "Jam", default) is not { } water) return null;
        water.InitSkelAnim("Jam_1", null, loop: false);
        water.SetAlpha(WaterAlpha);
        Mask?.MaskSceneObject(water);
        var holder = water.Transform.Parent!;
        holder.Owner.Name = "Water";
        return holder;
    }

    /// <summary>A star that comes down on the board like a stamp.</summary>
    public static SceneObject? CreateStarStampAnim()
    {
        if (InHolder("StarStamp", "Level/Grid/StarStamp", 1) is not { } star) return null;
        star.Transform.LocalScale = new(PieceScale, PieceScale, PieceScale);
        return star;
    }

    /// <summary>A curtain that opens in front of what lies behind the board.</summary>
    public static SceneObject? CreateLevelBgCurtains() => CopyOf(LevelCurtains);

    public static SceneObject? CreateFairyEnter() => CopyOf(FairyEnter);

    [ModuleInitializer]
    internal static void RegisterDecorations()
    {
        PooledTemplate.Register(
            new PooledParticles(PortalLights + "htn", "portal", "E3C8FF") { Turn = 180 },
            new PooledParticles(PortalLights + "top", "portal", "9DEBFF"),
            new PooledView("Level/Grid/StarStamp", NewStamp));
        Templates.Register(LevelCurtains, static () => new("Curtains") { NewCurtain(-1), NewCurtain(1) });
        Templates.Register(FairyEnter, NewFairy);
    }

    private static SceneObject? CopyOf([Names<SceneObject>] string path) => LoadAsset(path) is { } template ? Templates.Copy(template) : null;

    private static SceneObject NewStamp()
    {
        const float Raised = 3, Time = 0.35f;
        var star = NewPicture("Star", "reward/star", Cell);
        star.Get<SpriteRenderer>()!.SortingOrder = 1;
        var stamp = new SceneObject("Raised", new Transform { LocalScale = new(Raised, Raised, 1) }) { star };
        stamp.Add(new PresetTween { Make = static star => Tween.Scale(star.Transform, 1, Time).Ease(Ease.OutBack) });
        return new("Stamp") { stamp };
    }

    /// <summary>One half of the curtain, a little higher than the view. It is drawn to its side.</summary>
    private static SceneObject NewCurtain(int side)
    {
        const float Edge = 5.7f, Half = 3.4f, Gathered = 0.2f, Time = 1.4f;
        var cloth = new SpriteRenderer { Sprite = Resources.Picture("stage/curtain"), Height = 2 * GridStage.ViewSize + 1, SortingOrder = -9 };
        return new("Half", new Transform { LocalPosition = new(side * Edge, 0), LocalScale = new(-side, 1, 1) })
        {
            new PresetTween { Make = half => Tween.ScaleX(half.Transform, -side * Gathered, Time).Ease(Ease.InOutSine) },
            new SceneObject("Cloth", new Transform { LocalPosition = new(Half, 0) }) { cloth },
        };
    }

    /// <summary>The fairy flies in from the left in an arc, and stays in the air.</summary>
    private static SceneObject NewFairy()
    {
        const float Time = 1.8f;
        var fairy = Sized(NewSkeleton("Body", "Level/Elements/SkelFairy", rest: "idle"), 2 * InCell);
        fairy.Transform.LocalPosition = new(-8, 3);
        fairy.Add(new PresetTween { Make = static fairy => Tween.FollowLocal(fairy.Transform, [(-8, 3, 0), (-3, -1, 0), (1, 1, 0), (0, 0, 0)], Time).Ease(Ease.OutSine) });
        return new("Fairy") { fairy };
    }
}
