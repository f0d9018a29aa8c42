using System.Collections;
using Velvet.Developer;

namespace Velvet.Extras;

/// <summary>An effect of movements and pictures: it plays all of them together and is unseen between its cycles.</summary>
public sealed class MyTweenerActor : WorldObjectAnimation
{
    /// <summary>Several owners share it.</summary>
    public bool IsPublicObj { get; set; }

    /// <summary>Those below its object, if it has none of its own. They can ask <see cref="RepeatTime"/> how long to take.</summary>
    public List<PresetTween> Tweeners { get; } = [];
    public List<SpriteRenderer> Images { get; } = [];

    /// <summary>Seconds of a cycle; below 0 it is as long as its movements.</summary>
    public float RepeatTime { get; set; } = -1;
    public float Size { get; set; } = 1;

    protected override bool CanPlay
    {
        get
        {
            Collect();
            return Tweeners.Count > 0 && Images.Count > 0;
        }
    }

    /// <summary>Plays where somebody stands, and goes with them.</summary>
    public void PlayAt(Transform place)
    {
        Transform.SetParent(place, keepWorld: false);
        (Transform.LocalPosition, Transform.LocalRotation, Transform.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        Actor();
    }

    protected override void OnCreate()
    {
        Collect();
        Show(false);
    }

    protected override IEnumerator Cycle()
    {
        Transform.LocalScale = Vector3.One * Size;
        Show(true);
        foreach (var tweener in Tweeners) tweener.Restart();
        if (RepeatTime >= 0) yield return Wait.Seconds(RepeatTime);
        else yield return Wait.Until(() => !Tweeners.Exists(static tweener => tweener.IsPlaying));
    }

    protected override void OnOver() => Show(false);
    protected override void PutBack() => Show(false);

    private void Collect()
    {
        if (Tweeners.Count == 0) Owner.GetAllBelow(Tweeners, inactiveToo: true);
        if (Images.Count == 0) Owner.GetAllBelow(Images, inactiveToo: true);
    }

    private void Show(bool isSeen)
    {
        foreach (var tweener in Tweeners) tweener.Enabled = isSeen;
        foreach (var image in Images) image.Enabled = isSeen;
    }
}
