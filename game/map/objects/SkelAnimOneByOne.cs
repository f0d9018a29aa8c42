using MySkel;
using System.Collections;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>Plays the skeletons of a thing one after another.</summary>
public sealed class SkelAnimOneByOne : Component
{
    private readonly List<MySkeletonAnimation> skeleAnims = [];

    /// <summary>Seconds from one start to the next.</summary>
    public float deltaTime;

    /// <summary>Seconds before the first.</summary>
    public float delay;
    [Names<Animation>] public string animName = "";

    /// <summary>Told once all are done, with the last animation's name.</summary>
    [Fresh]
    public Action<string>? CallBackWhenFinish;

    public int TotalCountOfSkel { get; private set; }
    public int CountOfSkel { get; private set; }

    public float GetDuration(bool calculateDelay) => (calculateDelay ? delay : 0) + deltaTime * skeleAnims.Count;

    /// <summary>Lets all of them be seen, or none.</summary>
    public void Show(bool isShown)
    {
        foreach (var skeleton in skeleAnims) skeleton.Owner.Active = isShown;
    }

    /// <summary>An empty name plays the usual animation.</summary>
    public void PlayAnim([Names<Animation>] string name, bool needAutoHide, Action<string>? callback)
    {
        if (needAutoHide) Show(false);
        if (!Owner.ActiveInScene) return;
        CallBackWhenFinish = callback;
        StartRoutine(PlayInTurn(name.Length > 0 ? name : animName));
    }

    protected override void OnCreate()
    {
        if (Owner.ActiveInScene) Owner.GetAllBelow(skeleAnims, inactiveToo: true);
    }

    protected override void OnFirstFrame()
    {
        foreach (var skeleton in skeleAnims)
            if (skeleton.AnimationState is { } state) state.Complete += track => Count(track.Animation.Name);
    }

    private IEnumerator PlayInTurn([Names<Animation>] string name)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        (TotalCountOfSkel, CountOfSkel) = (skeleAnims.Count, 0);
        foreach (var skeleton in skeleAnims)
        {
            skeleton.CloseAutoCheck();
            skeleton.loop = false;
            skeleton.AnimationName = null;
            skeleton.AnimationName = name;
            skeleton.Owner.Active = true;
            if (deltaTime > 0) yield return Wait.Seconds(deltaTime);
        }
    }

    private void Count(string name)
    {
        if (++CountOfSkel == TotalCountOfSkel) CallBackWhenFinish?.Invoke(name);
    }
}
