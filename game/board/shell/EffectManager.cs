using System;
using VelvetEngine;

namespace Velvet.BoardCore;

/// <summary>Shows the short effects of the board at their places; each goes by itself.</summary>
public sealed class EffectManager : Component
{
    public static EffectManager Instance { get; private set; } = null!;

    public void SwitchEffect(Vector3 pos) => throw new NotImplementedException();
    public void ItemChangeEffect(Vector3 pos) => throw new NotImplementedException();
    public void BlockEffect(Vector3 pos) => throw new NotImplementedException();
    public void BombBigEffect(Vector3 pos) => throw new NotImplementedException();
    public void SmokeEffect(Vector3 pos) => throw new NotImplementedException();
    public void RainbowX2Effect(Vector3 pos) => throw new NotImplementedException();
    public void CashItemEffect(Vector3 pos) => throw new NotImplementedException();
    public void S_TreeEffect(Vector3 pos) => throw new NotImplementedException();
    public void JamEffect(Vector3 pos) => throw new NotImplementedException();
    public void JewelTreeEffect(Vector3 pos) => throw new NotImplementedException();
    public void MagicColorEffect(Vector3 pos) => throw new NotImplementedException();
    public void BigBrustEffect(Vector3 pos) => throw new NotImplementedException();
    public void SpiralEffect(Vector3 pos) => throw new NotImplementedException();
    public void DonutEffect(Vector3 pos) => throw new NotImplementedException();
    public void ChameleonEffect(Vector3 pos) => throw new NotImplementedException();
    public void HammerEffect(Vector3 pos) => throw new NotImplementedException();
    public void BreadEffect(Vector3 pos, int index) => throw new NotImplementedException();
    public void BreadEffect2(Vector3 pos, int index) => throw new NotImplementedException();
    public void WaferEffect(Vector3 pos, int index) => throw new NotImplementedException();
    public void WaferEffect2(Vector3 pos, int index) => throw new NotImplementedException();
    public void LollyCageEffect(Vector3 pos, int index) => throw new NotImplementedException();
    public void LollyCageEffect2(Vector3 pos, int index) => throw new NotImplementedException();
    public void IceCageEffect(Vector3 pos, int index) => throw new NotImplementedException();
    public void IceCreamEffect(Vector3 pos, int index) => throw new NotImplementedException();
    public void SteleHideEffect(Vector3 pos, int index) => throw new NotImplementedException();
    public void CrackerEffect(Vector3 pos, int index) => throw new NotImplementedException();
    public void CakeEffect(Vector3 pos, int index) => throw new NotImplementedException();
    public void BottleEffect(Vector3 pos, int index) => throw new NotImplementedException();
    public void BottleEffect2(Vector3 pos, int index) => throw new NotImplementedException();
    public void BottleEffect3(Vector3 pos, int index) => throw new NotImplementedException();
    public void PounderEffect(Vector3 pos, ColorType color) => throw new NotImplementedException();
    public void BonusBombEffect(Vector3 pos, ColorType color) => throw new NotImplementedException();
    public void PieceEffect(Vector3 pos, ColorType color) => throw new NotImplementedException();
    public void BrustEffect(Vector3 pos, ColorType color) => throw new NotImplementedException();
    public void BrustEffet_NotPiece(Vector3 pos, ColorType color) => throw new NotImplementedException();
    public void TimeBombEffect(Vector3 pos, ColorType color) => throw new NotImplementedException();
    public void LineBombEffect(Vector3 pos, ColorType color) => throw new NotImplementedException();
    public void BombEffect(Vector3 pos, ColorType color) => throw new NotImplementedException();

    /// <summary>A light that can be hung on something that moves.</summary>
    public SceneObject BottleShine(Vector3 pos, ColorType color) => throw new NotImplementedException();
    public void ButterflyEffect(Transform parent, ColorType color) => throw new NotImplementedException();
    public LineEffect GetLineEffect() => throw new NotImplementedException();

    /// <summary>Lights a piece up for a while.</summary>
    public void SignEffect(Item item, float brightness, float time) => throw new NotImplementedException();

    /// <summary>Sends a spark to a piece.</summary>
    public void RainbowEffect(Transform parent, Item target, float time) => throw new NotImplementedException();

    /// <summary>Sends a spark that turns a cell's piece into a bomb and sets it off.</summary>
    public void OwlEffect(Transform parent, Board target, float time) => throw new NotImplementedException();

    protected override void OnCreate() => Instance = this;
}
