using System.Collections.Generic;
using Velvet.Actions;
using Velvet.Assets;
using Velvet.Foundation;
using Velvet.Skeletons;
using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>What is seen of a colour bomb.</summary>
public sealed partial class ElimColorCmd
{
    private const string Particles = "Effects/Particle/Color_ColorBomb_zel/";
    private const string Skeletons = "Effects/Skel/SpecialEffect/";

    /// <summary>Lasers of several colour bombs lie over each other.</summary>
    private const float LaserThickness = 0.01f;

    private static readonly Dictionary<BombType, string> SkinOfOther = new()
    {
        [BombType.Horizontal] = "heng",
        [BombType.Vertical] = "shu",
        [BombType.Square] = "shizi",
        [BombType.Cross] = "zhadan",
    };

    private readonly Grid? _gridView = GridView;
    private readonly Element? _otherView;
    private readonly List<SceneObject> _effects = [];
    private Element? _colorView;
    private Element? _effectView;
    private float _startTrailZ;
    private bool _hasExploded;

    /// <summary>Puts the effect in place of the piece in the cell.</summary>
    private void ShowBomb(ElementModel? piece)
    {
        if (_gridView == null) return;
        ShowInPlaceOf(piece);
        _effectView = AssetUtility.CreateElement(_effectElem, false);
        if (_effectView == null) return;
        _gridView.AddItem(_effectView);
        if (Effects is { } effects) TransformUtil.AddChild(effects.gridEffectsHolder, _effectView.Transform, false);
        if (!_isColorProp) return;
        foreach (var part in _effectView.Transform.Children) part.Owner.SetAlpha(0);
    }

    private void ShowInPlaceOf(ElementModel? piece)
    {
        if (_gridView?.GetElement(piece) is not { } view) return;
        _colorView = view;
        view.Owner.Active = false;
    }

    private void StackLasers(int runningBefore) => _startTrailZ = -runningBefore - 1;

    private void FadeIn()
    {
        if (_effectView == null) return;
        foreach (var part in _effectView.Transform.Children) part.RunActions(new JxSkelFadeIn(0.1f));
    }

    /// <summary>The bomb takes in what it was swapped with.</summary>
    private void Combine()
    {
        if (_effectView == null) return;
        if (_effectView.Transform.ChildCount > 0) _effectView.Transform.GetChild(0).Owner.Active = false;
        if (IsOtherElemComplex) _otherView.RunActions(new JxSkelFadeOut(0.25f));
        var kind = IsOtherElemComplex ? "ColorBomb_zhadan" : "ColorBomb_yuansu";
        Keep(ShowUnderBomb(Particles + kind + "_1_a"));
        Keep(ShowUnderBomb(Particles + kind + "_1_b"));
        if (ShowUnderBomb(Skeletons + (IsOtherElemComplex ? "ColorBomb_zha" : "ColorBomb_yuansu")) is not { } swirl) return;
        Keep(swirl);
        swirl.Transform.LocalPosition = new(0, 0, _startTrailZ - 0.1f);
        if (IsOtherElemComplex) swirl.InitSkelAnim(SkinOfOther[(BombType)_otherElem!.subType], null, false);
        swirl.ShowSkelAnim(IsOtherElemComplex ? "xuanzhuan" : "zhuanq", false);
    }

    private SceneObject? ShowUnderBomb([Names<SceneObject>] string path) =>
        Effects?.ShowEffectAndDestroy(path, new Vector3(0, 0, 1), 0, 0, 1, _effectView!.Transform);

    private void Keep(SceneObject? effect)
    {
        if (effect != null) _effects.Add(effect);
    }

    private void ShowLaser(ElementModel target)
    {
        if (_effectView == null || _gridView?.GetElement(target) is not { } view) return;
        if (AssetUtility.InstantiatePrefab(Skeletons + "SkelColorLaser") is not { } laser) return;
        TransformUtil.AddChild(_effectView.Transform, laser.Transform, false);
        laser.Transform.LocalScale = Vector3.One;
        laser.Transform.LocalPosition = new(0, 0, _startTrailZ);
        _startTrailZ += LaserThickness;
        var offset = view.Transform.LocalPosition - _effectView.Transform.LocalPosition;
        laser.Get<SkelColorLaser>()?.StartFly(new(offset.X, offset.Y));
        _effects.Add(laser);
    }

    /// <summary>The laser holds a piece, which shakes until the end.</summary>
    private void ShowHeld(ElementModel target)
    {
        if (_gridView?.GetElement(target) is not { } view) return;
        // What is held shines before the darkened board.
        _gridView.SetBetweenItemTopAndEffect(view.Transform);
        Effects?.PlayComplexBornEffect(view);
        if (target.isBomb || _gridModel.GetCellAt(target.position)?.obstacle is { isPassElim: false }) return;
        view.ShowShakeAnim();
        Keep(Effects?.ShowEffectAndDestroy(Particles + "ColorBomb_yuansu_2", Vector3.Zero, 0, 0, 1, view.Transform));
    }

    /// <summary>A booster shows its burst as it lands.</summary>
    private void ExplodeOnce()
    {
        if (_hasExploded) return;
        _hasExploded = true;
        Explode();
    }

    private void Explode()
    {
        if (_effectView == null) return;
        _effectView.ShowExplodeColor();
        var place = _effectView.Transform.LocalPosition;
        Effects?.ShowEffectAndDestroy(
            Particles + (IsOtherElemComplex ? "ColorBomb_zhadan_4" : "ColorBomb_yuansu_4"), place.WithZ(0), 0, 1.6f, 1, Effects.gridEffectsHolder);
    }

    private void ClearEffects()
    {
        foreach (var effect in _effects)
        {
            if (effect != null) Effects?.DestroyEffect(effect, 1);
        }
        _effects.Clear();
    }

    /// <summary>What a booster fell on is seen again: it goes with the others.</summary>
    private void HideBomb()
    {
        _gridView?.DestroyItem(_effectView, true);
        if (_colorView == null) return;
        if (_isColorProp) _colorView.Owner.Active = true;
        else _gridView?.DestroyItem(_colorView, true);
    }

    /// <summary>Keys and tickets still do their work.</summary>
    private void HandOnOther()
    {
        if (_otherElem is not { isDead: true } other) return;
        if (other.type == ElementType.Key) Engine.ElimElementKey(other);
        else if (other.type == ElementType.TrainTicket) Engine.ElimTrainTicket(other);
        else _gridView?.DestroyItem(_otherView, true);
    }

    private void ShowBorn(ElementModel born)
    {
        if (_gridView != null) _gridView.AddItem(AssetUtility.CreateElement(born, false));
    }
}
