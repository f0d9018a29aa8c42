using JxCore;
using Velvet.HomeMap;

namespace Velvet.Activities;

/// <summary>The birds that have come sit on the roof until they fly on. Of many, the latest are to be seen.</summary>
public sealed class RoofBirds : Component
{
    /// <summary>The ridge on the ground of the map: how wide and how high it is, and how it falls towards its ends.</summary>
    private const float RidgeWidth = 4.6f, RidgeHeight = 7.57f, Slope = 0.2f, Shoulder = 1.4f, SteepSlope = 0.9f;

    private const int Seats = 9;
    private const float Apart = RidgeWidth / (Seats - 1);

    private const float Size = 1;
    private const int OverHouse = 8400;

    private int count;

    /// <summary>None where the house is not shown.</summary>
    public static RoofBirds? Current => SingleObject.Get<RoofBirds>();

    /// <summary>The middle of the roof, to look at.</summary>
    public static Vector2 Middle => new(0, RidgeHeight);

    public static void AddTo(SceneObject ground) => ground.Add(new SceneObject("Birds on the roof") { new RoofBirds() });

    /// <summary>Where each of a flock sits on the ground of the map: the first in the middle, the next ones by turns on both sides.</summary>
    public static IEnumerable<(BirdType Bird, Vector2 Foot)> Seat(IReadOnlyList<BirdType> birds) =>
        birds.Index().TakeLast(Seats).Select(static bird => (bird.Item, SeatOf(bird.Index % Seats)));

    /// <summary>They have flown on.</summary>
    public void Leave() => Show([]);

    /// <summary>A show draws the birds that come or go in it, so the roof waits for its end.</summary>
    protected override void OnFrame()
    {
        var birds = BonusDataManager.Instance;
        var here = birds.BonusBirds.Count - (birds.WaitingBirdIndex >= 0 ? 1 : 0);
        if (here != count && MapShow.Current is not { IsPlaying: true }) Show([.. birds.BonusBirds.Take(here)]);
    }

    private void Show(IReadOnlyList<BirdType> birds)
    {
        count = birds.Count;
        foreach (var bird in Transform.Children.ToArray()) World.Destroy(bird.Owner);
        foreach (var (bird, foot) in Seat(birds))
            Owner.Add(new SceneObject("Bird", new Transform { LocalPosition = foot + new Vector2(0, Size / 2) })
            {
                new SpriteRenderer { Sprite = Resources.Picture(BirdShow.PictureOf(bird)), Height = Size, FlipX = true, SortingOrder = OverHouse },
            });
    }

    private static Vector2 SeatOf(int seat)
    {
        var x = (seat + 1) / 2 * Apart;
        return new(seat % 2 == 0 ? x : -x, RidgeHeight - x * Slope - Math.Max(x - Shoulder, 0) * SteepSlope);
    }
}
