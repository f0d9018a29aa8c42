using System.Collections;
using MySkel;
using Velvet.Skeletons;

namespace Velvet.Developer;

/// <summary>Somebody who strolls over the land from place to place and rests at each. A touch is answered.</summary>
internal sealed class LandWalker : Component
{
    private const float ShortestRest = 2.5f, LongestRest = 7;

    /// <summary>A share of each figure's own pace: nobody hurries here.</summary>
    private const float Ease = 0.6f;

    private int at;
    private LandPlaces.Place here;

    public required MySkeletonGraphic Figure { get; init; }
    public required LandPlaces.Place[] Places { get; init; }

    /// <summary>How large the figure is where the land is drawn at its full size.</summary>
    public required float Size { get; init; }

    /// <summary>Pixels of the figure's drawing in a second.</summary>
    public required float Pace { get; init; }

    [Names<Animation>] public string Walk { get; init; } = "walk";
    [Names<Animation>] public string Rest { get; init; } = "idle";

    /// <summary>What a touch is answered with.</summary>
    [Names<Animation>] public string Greeting { get; init; } = "";

    public void Greet()
    {
        Sounds.Play("bubble");
        Figure.timeScale = 1;
        Figure.state?.SetAnimation(0, Greeting, false);
        Figure.state?.AddAnimation(0, Rest, true, 0);
        Begin();
    }

    protected override void OnEnabled()
    {
        Stand(Places[at]);
        Do(Rest);
        Begin();
    }

    protected override void OnDisabled() => Stop();

    private void Begin()
    {
        Stop();
        StartRoutine(Stroll());
    }

    private void Stop()
    {
        StopAllRoutines();
        Tween.KillOf(this);
    }

    private IEnumerator Stroll()
    {
        while (true)
        {
            yield return Wait.Seconds(RandomSource.Range(ShortestRest, LongestRest));
            at = (at + RandomSource.Range(1, Places.Length)) % Places.Length;
            var (from, to) = (here, Places[at]);
            var way = MathF.Sqrt((to.X - from.X) * (to.X - from.X) + (to.Y - from.Y) * (to.Y - from.Y));
            // Everybody is drawn looking to the left.
            Figure.Skeleton!.flipX = to.X > from.X;
            Do(Walk);
            yield return Tween.Run(way / (Pace * Ease * Size * to.Scale), share => Stand(Between(from, to, share))).On(this);
            Do(Rest);
        }
    }

    private static LandPlaces.Place Between(LandPlaces.Place from, LandPlaces.Place to, float share) =>
        new(Numbers.Lerp(from.X, to.X, share), Numbers.Lerp(from.Y, to.Y, share), Numbers.Lerp(from.Scale, to.Scale, share));

    private void Do([Names<Animation>] string movement)
    {
        Figure.timeScale = movement == Walk ? Ease : 1;
        Figure.state?.SetAnimation(0, movement, true);
    }

    private void Stand(LandPlaces.Place place)
    {
        here = place;
        place.Put((RectTransform)Transform, Size);
    }
}
