/*
 * Pays the coins in Start and spends the rest of its time on a skeleton coin that is shown, flown
 * to the top bar and pooled. The field coin stays null when there is no effects layer, the bar
 * does not await a coin or the prefab gives nothing; Done then credits the bar through AddCash
 * instead of TakeCoin. Update runs one clock through both stages, so the command lasts 2.3 seconds
 * with or without a coin.
 */
using Velvet.Assets;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>A bomb after a won level pays coins at once, and shows them flying to their counter.</summary>
public sealed class FlyingCashCmd(int value, float startX, float startY) : BaseCommand
{
    private const float TimeToShow = 0.8f;
    private const float FlightTime = 1.5f;

    /// <summary>Small enough to let the fireworks be seen.</summary>
    private const float Size = 0.5f;

    private SceneObject? coin;
    private float timeCount;
    private bool isFlying;

    public override void Start()
    {
        Controller.AddCash(value);
        if (Effects is not { } effects || Controller.topBar?.AwaitCoin() != true) return;
        if (AssetUtility.InstantiatePrefab("Effects/Skel/Gold") is not { } coin) return;
        this.coin = coin;
        coin.Transform.Position = new(startX, startY, 0);
        coin.Transform.SetParent(effects.uiEffectsHolder, true);
        coin.Transform.LocalPosition = coin.Transform.LocalPosition.WithZ(0);
        coin.Transform.LocalScale *= Size;
        coin.ShowSkelAnim("show", false);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        timeCount += deltaTime;
        if (!isFlying && timeCount >= TimeToShow) Fly();
        if (timeCount >= TimeToShow + FlightTime) Done();
    }

    protected override void Done()
    {
        // Pooling leaves the field set, so the next test can still tell whether there was a coin.
        if (coin != null) AssetUtility.PoolDestroy(coin);
        if (coin is null) Controller.topBar?.AddCash(value);
        else Controller.topBar?.TakeCoin(value);
        base.Done();
    }

    private void Fly()
    {
        // Set before the early return, so that Update calls this once even when there is nothing
        // to fly.
        isFlying = true;
        if (coin == null || Controller.topBar is not { } bar || coin.Transform.Parent is not { } holder) return;
        coin.ShowSkelAnim("turn", true);
        if (AssetUtility.InstantiatePrefab("Effects/Particle/Gold/Gold_flying") is { } trail) trail.Transform.HangIn(coin.Transform);
        // Both points are in the space of the holder, so their difference is the way that the coin
        // has to go.
        var way = holder.PointToLocal(bar.GetCoinPos()) - coin.Transform.LocalPosition;
        AnimCurveManager.current?.CurveFlyTo(new(coin, way.X, way.Y, coin.Transform.LocalScale.X, coin.Transform.LocalScale.Y, FlightTime), "GoldFlyCurve");
    }
}
