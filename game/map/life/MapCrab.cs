/*
 * Keeps a crab popping up at random points by a chain of animations: PlayAnim moves it and queues
 * "out", a rest and "in", and the end of "in" calls PlayAnim again. Begin hooks up that event
 * before the first round, or the chain would stop after it.
 */
using MySkel;
using System.Collections;
using Velvet.Skeletons;

namespace Velvet.HomeMap;

/// <summary>Looks out of the ground now here, now there.</summary>
public sealed class MapCrab : MapSortingOrderItem
{
    /// <summary>
    /// "stillC" stands here twice, so it comes up in half of the draws.
    /// </summary>
    [Names<Animation>] private static readonly string[] Rests = ["stillA", "stillB", "stillC", "stillC"];

    /// <summary>
    /// No index is -1, so the first draw may take any point.
    /// </summary>
    private int lastStillIndex = -1;

    public required MySkeletonAnimation crabAnim { get; init; }
    public required Vector2[] movePoints { get; init; }

    public void PlayAnim()
    {
        var index = RandomSource.Range(0, movePoints.Length);
        while (index == lastStillIndex && movePoints.Length > 1) index = RandomSource.Range(0, movePoints.Length);
        // With a single point the redraw above is skipped, since it could never find another.
        lastStillIndex = index;
        Transform.LocalPosition = movePoints[index];
        UpdateOrder();
        if (crabAnim.state is not { } state) return;
        state.SetAnimation(0, "out", loop: false);
        state.AddAnimation(0, Rests[RandomSource.Range(0, Rests.Length)], loop: false, delay: 0);
        state.AddAnimation(0, "in", loop: false, delay: 0);
    }

    public override Vector3 CheckPositon() => Transform.Position;
    public override void SetOrder(int order) => crabAnim.Get<MeshRenderer>()!.SortingOrder = order;

    protected override void OnFirstFrame() => StartRoutine(Begin());

    private IEnumerator Begin()
    {
        yield return null;
        // It goes on out of sight too: the end of each animation begins the next.
        crabAnim.CloseAutoCheck();
        crabAnim.state!.Complete += OnAnimComplete;
        PlayAnim();
    }

    private void OnAnimComplete(TrackEntry track)
    {
        // Complete also comes for "out" and the rest, which must not move the crab.
        if (track.Animation.Name == "in") PlayAnim();
    }
}
