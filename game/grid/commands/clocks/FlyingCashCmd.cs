using Velvet.Assets;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>A bomb after a won level pays coins at once, and shows them flying to their counter.</summary>
public sealed class FlyingCashCmd(int value, float startX, float startY) : BaseCommand
{
    private const float TimeToShow = 0.8f;
    private const float FlightTime = 1.5f;

    private SceneObject? _coin;
    private float _timeCount;
    private bool _isFlying;

    public override void Start()
    {
        Controller.AddCash(value);
        if (Effects is not { } effects || AssetUtility.InstantiatePrefab("Effects/Skel/Gold") is not { } coin) return;
        _coin = coin;
        coin.Transform.Position = new(startX, startY, 0);
        coin.Transform.SetParent(effects.uiEffectsHolder, true);
        coin.Transform.LocalPosition = coin.Transform.LocalPosition.WithZ(0);
        coin.ShowSkelAnim("show", false);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeCount += deltaTime;
        if (!_isFlying && _timeCount >= TimeToShow) Fly();
        if (_timeCount >= TimeToShow + FlightTime) Done();
    }

    protected override void Done()
    {
        if (_coin != null) AssetUtility.PoolDestroy(_coin);
        Controller.topBar?.ShowCash();
        base.Done();
    }

    private void Fly()
    {
        _isFlying = true;
        if (_coin == null || Controller.topBar is not { } bar || _coin.Transform.Parent is not { } holder) return;
        _coin.ShowSkelAnim("turn", true);
        if (AssetUtility.InstantiatePrefab("Effects/Particle/Gold/Gold_flying") is { } trail)
        {
            trail.Transform.SetParent(_coin.Transform, false);
            trail.Transform.LocalPosition = Vector3.Zero;
        }
        var way = holder.PointToLocal(bar.GetCoinPos()) - _coin.Transform.LocalPosition;
        AnimCurveManager.current?.CurveFlyTo(new(_coin, way.X, way.Y, _coin.Transform.LocalScale.X, _coin.Transform.LocalScale.Y, FlightTime), "GoldFlyCurve");
    }
}
