/*
 * Plays two scenes as coroutines on a stage that the caller hands in: the parade that invites to a
 * race, and the arrival that tells its result. Both lay a veil, prepare a banner and switch it on
 * at its moment, with sounds and waits setting the pace. They finish only when the last movement
 * or the reading time is over, so a caller can wait for them. Neither removes what it has added to
 * the stage.
 */
using System.Collections;
using MySkel;
using Velvet.Shop;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>The scenes on the map with which a race begins and ends.</summary>
[Plays("Events/car-1", "go", "still", "in", "touch")]
[Plays("Events/car-2", "go", "still", "in", "touch")]
[Plays("Events/car-3", "go", "still", "in", "touch")]
[Plays("Events/car-4", "go", "still", "in", "touch")]
[Plays("Events/car-5", "go", "still", "in", "touch")]
internal static class RaceShow
{
    /// <summary>
    /// Also the total in the text of the player's place. A further car needs its own Plays line
    /// above and an Events/car figure.
    /// </summary>
    public const int Cars = 5;

    /// <summary>So far beside the screen nobody sees a car.</summary>
    private const float Away = 860;
    private const float PassTime = 1.9f, PassStep = 0.32f, LaneStep = 118;
    private static readonly string[] Confetti = ["FF5C8A", "FFC93C", "57C84D", "4FB7F0"];

    private const float ReadTime = 2.6f, ArriveTime = 0.9f;
    private const float ResultHeight = 160;

    /// <summary>A car by its number; its place is the ground below its middle.</summary>
    public static MySkeletonGraphic NewCar(int id, [Names<Animation>] string animation = "still") => EventFigure.New($"Events/car-{id}", animation);

    /// <summary>All five drive past below the invitation.</summary>
    public static IEnumerator Begin(SceneObject stage)
    {
        stage.Add(new Veil());
        var banner = ShowBanner.AddTo(stage, "race.title", "race.invite");
        yield return null;
        Sounds.Play("start_whistle");
        banner.Active = true;
        for (var i = 0; i < Cars; i++)
        {
            // Each car has a lane of its own, 118 below the one before: 20, -98, -216 and so on to
            // -452.
            var car = new SceneObject($"Car {i + 1}", At(-Away, 20 - i * LaneStep, 0, 0)) { NewCar(i + 1, "go") };
            stage.Add(car);
            Tween.MoveAnchored((RectTransform)car.Transform, new(Away, 20 - i * LaneStep), PassTime).Delay(i * PassStep).Ease(Ease.InOutSine);
        }
        Sounds.Play("motor");
        // Half of the pass brings the first car to the middle, where the horn sounds.
        yield return Wait.Seconds(PassTime / 2);
        Sounds.Play("car_horn");
        // The last car starts 4 * 0.32 = 1.28 s after the first, so both waits together make 1.9 +
        // 1.28 = 3.18 s, just when it has left.
        yield return Wait.Seconds(PassTime / 2 + (Cars - 1) * PassStep);
    }

    /// <summary>The player's car comes home, and its place is told. What it has won has come already.</summary>
    public static IEnumerator End(SceneObject stage, int carId, int place)
    {
        var isWon = place == 1;
        stage.Add(new Veil());
        if (isWon)
        {
            var light = new Aura("Light", 0, -300, size: 1.1f);
            stage.Add(light);
            light.Item.FadeIn();
        }
        var banner = ShowBanner.AddTo(stage, "race.title", isWon ? "race.won" : "race.lost");
        banner.Add(new Panel("Result", "kit/tray-pale", Pinned(Alignment.LowerCenter, 0, -ResultHeight + 20, 310, ResultHeight))
        {
            new Caption("Place", TextLook.Heading with { Size = 44 }, At(0, 0, 270, 110)) { Key = ("race.place", place, Cars) },
        });
        var car = NewCar(carId, "in");
        // The arrival is driven once; looping, the car would come in again and again.
        car.startingLoop = false;
        stage.Add(new SceneObject("Car", new RectTransform { AnchoredPosition = new(0, -420), LocalScale = new(1.5f, 1.5f, 1) }) { car });
        Sounds.Play("motor");
        yield return Wait.Seconds(ArriveTime);
        banner.Active = true;
        // Takes over from the arrival on the same track. The still pose is queued behind it and
        // loops, so the car rests once the touch has played.
        car.AnimationState?.SetAnimation(0, "touch", loop: false);
        car.AnimationState?.AddAnimation(0, "still", loop: true, 0);
        Sounds.Play(isWon ? "cheer_3" : "car_horn");
        // Four colours of 14 pieces each, for first place only.
        if (isWon)
            foreach (var colour in Confetti)
                stage.Add(new Flurry(At(0, 0, 1080, 1920), "effects/confetti", Color.Hex(colour), count: 14, size: 40, speed: 420));
        yield return Wait.Seconds(ReadTime);
    }
}
