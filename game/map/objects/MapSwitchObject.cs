using MySkel;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>A thing that a touch switches on and off, and that may go off by itself.</summary>
public sealed class MapSwitchObject : MapEnviromentObject
{
    private readonly Dictionary<int, MySkeletonAnimation> skeletons = [];
    private MySkeletonAnimation? skeleton;
    private float autoOffTimeLeft;

    /// <summary>Seconds that it stays on; it stays on for good when that is not above 0.</summary>
    public float autoOffTimeLength { get; set; } = -1;
    [Names<Animation>] public string offAnimName { get; set; } = "OffStill";
    [Names<Animation>] public string onAnimName { get; set; } = "OnStill";
    [Names<Animation>] public string offToOnAnimName { get; set; } = "OffToOn";
    [Names<Animation>] public string onToOffAnimName { get; set; } = "OnToOff";
    public bool isDefaultOff { get; set; } = true;

    /// <summary>Told whenever it goes on or off.</summary>
    [Fresh] public Action<bool>? Switched { get; set; }

    public override void SetSkin(int index)
    {
        base.SetSkin(index);
        skeleton = null;
        TakeSkeleton();
    }

    public void PlaySwitchAnim([Names<Animation>] string name)
    {
        if (skeleton is null) return;
        var isOn = name == onAnimName;
        autoOffTimeLeft = isOn ? autoOffTimeLength : 0;
        skeleton.AnimationName = null;
        skeleton.loop = isOn;
        skeleton.AnimationName = name;
        if (isOn || name == offAnimName) Switched?.Invoke(isOn);
    }

    public override void Step()
    {
        base.Step();
        // The look of a map that has only just been built gets its skeleton later.
        if (skeleton is null) TakeSkeleton();
        if (autoOffTimeLeft <= 0) return;
        autoOffTimeLeft -= Clock.Delta;
        if (autoOffTimeLeft <= 0) PlaySwitchAnim(onToOffAnimName);
    }

    public override void OnClick()
    {
        var shown = skeleton?.AnimationName;
        if (shown == offAnimName || shown == "strike") PlaySwitchAnim(offToOnAnimName);
        else if (shown == onAnimName) PlaySwitchAnim(onToOffAnimName);
        base.OnClick();
    }

    private void TakeSkeleton()
    {
        if (CurrentSkinIndex < 0 || CurrSkin is not { Active: true } skin) return;
        skeleton = Find(CurrentSkinIndex, skin);
        PlaySwitchAnim(isDefaultOff ? offAnimName : onAnimName);
    }

    private MySkeletonAnimation? Find(int index, SceneObject skin)
    {
        if (skeletons.TryGetValue(index, out var known)) return known;
        if (skin.GetBelow<MySkeletonAnimation>() is not { state: { } state } found) return null;
        state.Complete += OnAnimComplete;
        found.CloseAutoCheck();
        return skeletons[index] = found;
    }

    private void OnAnimComplete(TrackEntry track)
    {
        if (track.Animation.Name == offToOnAnimName) PlaySwitchAnim(onAnimName);
        else if (track.Animation.Name == onToOffAnimName) PlaySwitchAnim(offAnimName);
    }
}
