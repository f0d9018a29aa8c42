using JxCore;
using MySkel;
using Velvet.Assets;
using Velvet.Skeletons;

namespace Velvet.Ui;

/// <summary>A number of the map's player beside its picture. What is still on its way is not counted yet.</summary>
public abstract class AmountPropertyView : PropertyView<int>
{
    private const float ArrivalTime = 0.667f;
    private const float SparkleTime = 1;
    private const int MostDigits = 6;

    private UIElementEffect? effectView;

    /// <summary>Seconds until the picture lies still again.</summary>
    private float animationOverRemainTime;

    public required Label text { get; init; }

    /// <summary>Where more of it lands.</summary>
    public required Transform icon { get; init; }

    /// <summary>The picture that turns when something arrives, and the one that is seen the rest of the time.</summary>
    public required MySkeletonGraphic _iconAnim { get; init; }
    public required SceneObject _iconUI { get; init; }

    /// <summary>The key under which changes are told.</summary>
    protected abstract ModelPropKey Key { get; }

    /// <summary>How the picture is pushed by what lands on it.</summary>
    [Names<Animation>] protected abstract string Arrival { get; }

    public void UpdateView()
    {
        if (UserModel.Current is not { } user) return;
        var shown = AmountOf(user);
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
        PlaySound();
    }

    /// <summary>Where the icon will be when the counter has come to rest.</summary>
    public Vector3 GetPropFlyTargetPos()
    {
        var place = icon.LocalPosition;
        if (effectView is { } effect) place -= effect.EffectViewCurrLocalPosition - effect.EffectViewOriginalLocalPosition;
        return icon.Parent?.PointToWorld(place) ?? place;
    }

    protected abstract int AmountOf(UserModel user);
    protected abstract void PlaySound();

    protected override void OnCreate()
    {
        onDelayComplete.Add(PlayArrivedAni);
        onDelayInfoChanged.Add(UpdateView);
        ModelBinder.BindProp(Key.ToString(), OnInfoChanged);
        EventManager.RegisterEvent(UITextLanguage.CHANGE_UI_LANG_CONTENT_EVENT, UpdateView);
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
        ModelBinder.UnbindProp(Key.ToString(), OnInfoChanged);
        EventManager.UnregisterEvent(UITextLanguage.CHANGE_UI_LANG_CONTENT_EVENT, UpdateView);
    }

    private void OnInfoChanged(object? changeValue) => UpdateView();

    private void ShowTurning(bool isTurning) => (_iconAnim.Owner.Active, _iconUI.Active) = (isTurning, !isTurning);
}
