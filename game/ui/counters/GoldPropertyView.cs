using JxCore;
using Velvet.App;
using Velvet.Assets;
using Velvet.Skeletons;

namespace Velvet.Ui;

/// <summary>The gold of the map's player. What is still on its way is not counted yet.</summary>
[Plays("Effects/Skel/Gold", Arrival)]
public sealed class GoldPropertyView : PropertyView<int>
{
    private const string Arrival = "gold_arrived";
    private const float ArrivalTime = 0.667f;
    private const float SparkleTime = 1;
    private const int MostDigits = 6;

    private UIElementEffect? effectView;

    /// <summary>Seconds until the coin lies still again.</summary>
    private float animationOverRemainTime;

    public required Label text { get; init; }

    /// <summary>Where gold lands.</summary>
    public required Transform icon { get; init; }

    /// <summary>The coin that turns when gold arrives, and the one that lies there else.</summary>
    public required MySkeletonGraphic _iconAnim { get; init; }
    public required SceneObject _iconUI { get; init; }

    public void UpdateView()
    {
        if (GameManager_N.Instance?.User is not { } user) return;
        var shown = user.Cash;
        foreach (var info in DelayInfo)
            if (!info.Check()) shown -= info.Value;
        text.Text = StringUtil.FormatNum(shown, MostDigits);
    }

    public void PlayArrivedAni()
    {
        ShowTurning(true);
        _iconAnim.AnimationState?.SetAnimation(0, Arrival, false);
        animationOverRemainTime = ArrivalTime;
        if (AssetUtility.InstantiatePrefab("Effects/Particle/Gold/Gold_arrived") is { } sparkle)
        {
            sparkle.Transform.Position = icon.Position;
            AssetUtility.PoolDestroy(sparkle, SparkleTime);
        }
        SoundManager_N.Instance?.GainCoins();
    }

    /// <summary>Where the icon will be when the counter has come to rest.</summary>
    public Vector3 GetPropFlyTargetPos()
    {
        var place = icon.LocalPosition;
        if (effectView is { } effect) place -= effect.EffectViewCurrLocalPosition - effect.EffectViewOriginalLocalPosition;
        return icon.Parent?.PointToWorld(place) ?? place;
    }

    protected override void OnCreate()
    {
        onDelayComplete.Add(PlayArrivedAni);
        onDelayInfoChanged.Add(UpdateView);
        ModelBinder.BindProp(nameof(ModelPropKey.UserCash), OnInfoChanged);
        effectView = Get<UIElementEffect>();
        ShowTurning(false);
        UpdateView();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (animationOverRemainTime <= 0) return;
        animationOverRemainTime -= Clock.Delta;
        if (animationOverRemainTime <= 0) ShowTurning(false);
    }

    protected override void OnDestroyed()
    {
        onDelayComplete.Remove(PlayArrivedAni);
        onDelayInfoChanged.Remove(UpdateView);
        ModelBinder.UnbindProp(nameof(ModelPropKey.UserCash), OnInfoChanged);
    }

    private void OnInfoChanged(object? changeValue) => UpdateView();

    private void ShowTurning(bool isTurning) => (_iconAnim.Owner.Active, _iconUI.Active) = (isTurning, !isTurning);
}
