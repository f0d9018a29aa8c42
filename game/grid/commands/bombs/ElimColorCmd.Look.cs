using Velvet.Actions;
using Velvet.Assets;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>What is seen of a colour bomb.</summary>
public sealed partial class ElimColorCmd
{
    private const string Particles = "Effects/Particle/Color_ColorBomb_zel/";
    private const string Skeletons = "Effects/Skel/SpecialEffect/";

    /// <summary>Lasers of several colour bombs lie over each other.</summary>
    private const float LaserThickness = 0.01f;

    /// <summary>How large the bomb of a booster is before it lands, and the seconds that it takes.</summary>
    private const float SizeAbove = 2.4f, LandingTime = 0.4f;

    /// <summary>Of the lasers, in seconds.</summary>
    private const float FadeTime = 0.15f;

    private static readonly Dictionary<BombType, string> SkinOfOther = new()
    {
        [BombType.Horizontal] = "heng",
        [BombType.Vertical] = "shu",
        [BombType.Square] = "shizi",
        [BombType.Cross] = "zhadan",
    };

    private readonly Grid? gridView = GridView;
    private readonly Element? otherView;
    private readonly List<SceneObject> effects = [];
    private Element? colorView;
    private Element? effectView;
    private float startTrailZ;
    private bool hasExploded;

    /// <summary>Puts the effect in place of the piece in the cell.</summary>
    private void ShowBomb(ElementModel? piece)
    {
        if (gridView == null) return;
        ShowInPlaceOf(piece);
        effectView = AssetUtility.CreateElement(effectElem, false);
        if (effectView == null) return;
        gridView.AddItem(effectView);
        if (Effects is { } effects) TransformUtil.AddChild(effects.gridEffectsHolder, effectView.Transform, false);
        if (isColorProp) Land(effectView);
    }

    /// <summary>The bomb of a booster comes down onto its cell.</summary>
    private static void Land(Element bomb)
    {
        bomb.Transform.LocalScale = new(SizeAbove, SizeAbove, 1);
        Tween.Scale(bomb.Transform, 1, LandingTime).Ease(Ease.OutBounce);
    }

    private void ShowInPlaceOf(ElementModel? piece)
    {
        if (gridView?.GetElement(piece) is not { } view) return;
        colorView = view;
        view.Owner.Active = false;
    }

    private void StackLasers(int runningBefore) => startTrailZ = -runningBefore - 1;

    /// <summary>The bomb takes in what it was swapped with.</summary>
    private void Combine()
    {
        if (effectView == null) return;
        if (effectView.Transform.ChildCount > 0) effectView.Transform.GetChild(0).Owner.Active = false;
        if (IsOtherElemComplex) otherView.RunActions(new JxSkelFadeOut(0.25f));
        var kind = IsOtherElemComplex ? "ColorBomb_zhadan" : "ColorBomb_yuansu";
        Keep(ShowUnderBomb(Particles + kind + "_1_a"));
        Keep(ShowUnderBomb(Particles + kind + "_1_b"));
        if (ShowUnderBomb(Skeletons + (IsOtherElemComplex ? "ColorBomb_zha" : "ColorBomb_yuansu")) is not { } swirl) return;
        Keep(swirl);
        swirl.Transform.LocalPosition = new(0, 0, startTrailZ - 0.1f);
        if (IsOtherElemComplex) swirl.InitSkelAnim(SkinOfOther[(BombType)otherElem!.subType], null, false);
        swirl.ShowSkelAnim(IsOtherElemComplex ? "xuanzhuan" : "zhuanq", false);
    }

    private SceneObject? ShowUnderBomb([Names<SceneObject>] string path) =>
        Effects?.ShowEffectAndDestroy(path, new Vector3(0, 0, 1), 0, 0, 1, effectView!.Transform);

    private void Keep(SceneObject? effect)
    {
        if (effect != null) effects.Add(effect);
    }

    private void ShowLaser(ElementModel target)
    {
        if (effectView == null || gridView?.GetElement(target) is not { } view) return;
        if (AssetUtility.InstantiatePrefab(Skeletons + "SkelColorLaser") is not { } laser) return;
        TransformUtil.AddChild(effectView.Transform, laser.Transform, false);
        laser.Transform.LocalScale = Vector3.One;
        laser.Transform.LocalPosition = new(0, 0, startTrailZ);
        startTrailZ += LaserThickness;
        var offset = view.Transform.LocalPosition - effectView.Transform.LocalPosition;
        laser.Get<SkelColorLaser>()?.StartFly(new(offset.X, offset.Y));
        effects.Add(laser);
    }

    /// <summary>The laser holds a piece, which shakes until the end.</summary>
    private void ShowHeld(ElementModel target)
    {
        if (gridView?.GetElement(target) is not { } view) return;
        // What is held shines in front of the darkened board.
        gridView.SetBetweenItemTopAndEffect(view.Transform);
        Effects?.PlayComplexBornEffect(view);
        if (target.isBomb || gridModel.GetCellAt(target.position)?.obstacle is { isPassElim: false }) return;
        view.ShowShakeAnim();
        Keep(Effects?.ShowEffectAndDestroy(Particles + "ColorBomb_yuansu_2", Vector3.Zero, 0, 0, 1, view.Transform));
    }

    /// <summary>A booster shows its burst as it lands.</summary>
    private void ExplodeOnce()
    {
        if (hasExploded) return;
        hasExploded = true;
        Explode();
    }

    private void Explode()
    {
        if (effectView == null) return;
        effectView.ShowExplodeColor();
        var place = effectView.Transform.LocalPosition;
        Effects?.ShowEffectAndDestroy(
            Particles + (IsOtherElemComplex ? "ColorBomb_zhadan_4" : "ColorBomb_yuansu_4"), place.WithZ(0), 0, 1.6f, 1, Effects.gridEffectsHolder);
    }

    /// <summary>What hangs in the bomb outlasts it, and fades.</summary>
    private void ClearEffects()
    {
        foreach (var effect in effects)
        {
            if (effect == null) continue;
            effect.Transform.SetParent(Effects!.gridEffectsHolder);
            if (effect.Get<Veil>() is { } veil) veil.Leave();
            else effect.RunActions(new JxSkelFadeOut(FadeTime), new JxDestroy(0));
        }
        effects.Clear();
    }

    /// <summary>What a booster fell on is seen again: it goes with the others.</summary>
    private void HideBomb()
    {
        gridView?.DestroyItem(effectView, true);
        if (colorView == null) return;
        if (isColorProp) colorView.Owner.Active = true;
        else gridView?.DestroyItem(colorView, true);
    }

    /// <summary>Keys and tickets still do their work.</summary>
    private void HandOnOther()
    {
        if (otherElem is not { isDead: true } other) return;
        if (other.type == ElementType.Key) Engine.ElimElementKey(other);
        else if (other.type == ElementType.TrainTicket) Engine.ElimTrainTicket(other);
        else gridView?.DestroyItem(otherView, true);
    }

    private void ShowBorn(ElementModel born)
    {
        if (gridView != null) gridView.AddItem(AssetUtility.CreateElement(born, false));
    }
}
