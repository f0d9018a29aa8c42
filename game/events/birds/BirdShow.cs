/*
 * Plays two short scenes on the map's stage: the newest bird flying in, and the whole flock flying
 * off. Land and Leave hand a coroutine to MapShow, which may be absent or decline. Each scene
 * first turns the camera to the roof, then takes seats from RoofBirds and converts them to stage
 * positions. RoofBirds does not redraw itself while a show plays, so the birds seen moving are
 * separate icons made here.
 */
using System.Collections;
using Velvet.HomeMap;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>Birds that come to the roof of the house, and fly on.</summary>
internal static class BirdShow
{
    private const float FlightTime = 1.5f, ReadTime = 2.4f, BetweenBirds = 0.12f;
    private const float Size = 180, FlapTime = 0.18f, LookTime = 0.6f, AppearTime = 0.3f;

    private static readonly Vector2 From = new(-760, 980), Away = new(820, 1040);

    private static readonly Dictionary<BirdType, string> Pictures = new()
    {
        [BirdType.GraySparrow] = "birds/gray-sparrow",
        [BirdType.BlueSparrow] = "birds/blue-sparrow",
        [BirdType.YellowSparrow] = "birds/yellow-sparrow",
        [BirdType.BlackMagpie] = "birds/black-magpie",
        [BirdType.WhiteHomer] = "birds/white-homer",
        [BirdType.Flamingo] = "birds/flamingo",
        [BirdType.Peacock] = "birds/peacock",
        [BirdType.BaldEagle] = "birds/bald-eagle",
    };

    /// <summary>
    /// Throws KeyNotFoundException for a bird without an entry, so a new BirdType needs a picture
    /// in the table too.
    /// </summary>
    public static string PictureOf(BirdType bird) => Pictures[bird];

    /// <summary>The last one comes, and all on the roof are counted.</summary>
    public static bool Land(IReadOnlyList<BirdType> birds) => MapShow.Current?.Play(stage => LandLast(stage, birds), static () => { }) == true;

    /// <summary>All fly on; then comes what they leave. Without a map to show it on, that comes at once.</summary>
    public static bool Leave(IReadOnlyList<BirdType> birds, Action left)
    {
        // No map show gives null and a declined one gives false; both run left at once. The awards
        // are already credited and saved by then, so left only has to present them.
        if (MapShow.Current?.Play(stage => Leave(stage, birds), left) != true) left();
        return true;
    }

    private static IEnumerator LandLast(SceneObject stage, IReadOnlyList<BirdType> birds)
    {
        yield return LookAtRoof();
        // Seat ends with the latest bird, so Last is the newcomer. The list must hold at least one
        // bird.
        var (bird, foot) = RoofBirds.Seat(birds).Last();
        var guest = NewBird(stage, bird, From);
        Sounds.Play("flap");
        // The target is worked out after the camera move, because the stage position of a seat
        // depends on where the camera looks.
        yield return Tween.MoveAnchored(guest, OnStage(foot), FlightTime).Ease(Ease.OutSine);
        Rest(guest);
        Sounds.Play("ting");
        // The sign counts the whole list, not just the seated birds: with 12 won it says 12 while
        // 9 sit.
        stage.Add(NewSign(("birds.count", birds.Count)));
        yield return Wait.Seconds(ReadTime);
    }

    private static IEnumerator Leave(SceneObject stage, IReadOnlyList<BirdType> birds)
    {
        yield return LookAtRoof();
        stage.Add(NewSign("birds.present"));
        // ToList creates all the icons now, on top of the birds on the roof. Left lazy, each would
        // appear only when the loop below reached it, after the roof had been emptied.
        var flock = RoofBirds.Seat(birds).Select(seat => NewBird(stage, seat.Bird, OnStage(seat.Foot))).ToList();
        yield return Wait.Seconds(ReadTime);
        // The roof is emptied only once the icons have taken its place, so no gap is seen.
        RoofBirds.Current?.Leave();
        Sounds.Play("flap");
        foreach (var bird in flock)
        {
            Tween.MoveAnchored(bird, Away + new Vector2(0, RandomSource.Range(-160, 160)), FlightTime).Ease(Ease.InSine);
            yield return Wait.Seconds(BetweenBirds);
        }
        // The last bird has just set off; this lets it finish its flight before the show ends.
        yield return Wait.Seconds(FlightTime);
    }

    /// <summary>It is squeezed again and again, as if it beat its wings.</summary>
    private static RectTransform NewBird(SceneObject stage, BirdType bird, Vector2 place)
    {
        var icon = new Icon("Bird", PictureOf(bird), At(place.X, place.Y, Size, Size));
        (icon.Rect.Pivot, icon.Rect.LocalScale) = (new(0.5f, 0), new(-1, 1, 1));
        stage.Add(icon);
        var shown = icon.Item.GetOrAdd<FadeGroup>();
        shown.Alpha = 0;
        Tween.Fade(shown, 1, AppearTime);
        // Tied to the rect so that Rest can find and stop it.
        Tween.ScaleY(icon.Rect, 0.86f, FlapTime).Ease(Ease.InOutSine).Loop(backAndForth: true).On(icon.Rect);
        return icon.Rect;
    }

    private static Tween? LookAtRoof() => MapScreen.Current?.Camera.LookAt(RoofBirds.Middle, MapCamera.Nearest, LookTime);

    /// <summary>Turns a place on the ground of the map into the same place on the stage.</summary>
    private static Vector2 OnStage(Vector2 place) =>
        MapScreen.Current is { } map ? ScreenPlace.PointOf(map.Ground.Transform.PointToWorld(place)) : Vector2.Zero;

    private static void Rest(RectTransform bird)
    {
        // The flapping may stop halfway, say at 0.9, so the height is set back to 1 afterwards; x
        // stays -1 to keep the bird mirrored.
        Tween.KillOf(bird);
        bird.LocalScale = new(-1, 1, 1);
    }

    private static SceneObject NewSign(TextKey words) => new("Sign", At(0, 300, 860, 150))
    {
        new Panel("Plate", "kit/card", new RectTransform().Fill()),
        new Caption("Words", TextLook.Heading, new RectTransform().Fill(50, 20, 50, 30)) { Key = words },
        new Jump(),
    };
}
