/*
 * Sets out pictures with one movement component or more each, under a parent that turns pixels
 * into world units. The button "All move" calls Actor on the four components collected in a list,
 * while the wheel and the car are left to run by themselves and the bell has a button of its own.
 * A separate race shows an object going along a closed path and a car following that object.
 */
using Velvet.Developer;
using Velvet.Extras;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Movements that things of a wide scene can have, and a way that one of them follows.</summary>
[GalleryPage(PageGroup.Motion, "Board moves", "icons/rabbit")]
internal static class BoardMovesPage
{
    /// <summary>Movements count in pixels.</summary>
    private const float Pixel = 0.01f;

    public static SceneObject Build(GalleryStage stage)
    {
        // The parent's scale lets its children be placed in pixels: a thing at (-330, 380) stands
        // 3.3 to the left and 3.8 up in the units of the world.
        var pixels = new SceneObject("Pixels", new Transform { LocalScale = new(Pixel, Pixel, Pixel) });
        var sparks = Thing("Sparks", "effects/star", 0, 0, 90);
        // The tween takes its time from the MyTweenerActor of the same object, so that component
        // has to be there before Make runs.
        sparks.Add(new PresetTween { StartsByItself = false, Make = static star => Tween.Scale(star.Transform, 2, star.Get<MyTweenerActor>()!.RepeatTime) });
        sparks.Add(new MyTweenerActor { IsPublicObj = true });
        var shaking = Thing("Bell", "icons/bell", 0, 60);
        shaking.Add(new Shake());
        // Add returns the last movement it is given, so the rabbit is in this list with its Jump,
        // not its Spring. Its type is written out because its two movements are of different
        // classes.
        var calls = new List<WorldObjectAnimation>
        {
            Add<WorldObjectAnimation>(Thing("Rabbit", "icons/rabbit", -330, 380), new Spring(), new Extras.Jump { UpMove = 90, DownMove = 90 }),
            Add(Thing("Balloon", "icons/balloon", 0, 380), new Dounce { UpMove = 40, DownMove = 40, RepeatTime = 0.5f, EffectName = "Sparks" }),
            Add(Thing("Cat", "icons/cat", 330, 380), new Reverse()),
            Add(Thing("Box", "reward/chest", -330, 60), new Rocking { IsLoop = true, RepeatTime = 0.5f }),
        };
        pixels.Add(sparks);
        foreach (var call in calls) pixels.Add(call.Owner);
        pixels.Add(shaking);
        pixels.Add(Add(Thing("Wheel", "icons/wheel", 330, 60), new Rotate { Speed = 40 }).Owner);
        pixels.Add(new SceneObject("Director") { new AnimationManager { EarlyEffectActors = { sparks.Get<MyTweenerActor>()! } } });
        AddRace(pixels);
        stage.Things.Add(pixels);
        var all = new PushButton("Move", ButtonLook.Small(Tint.Green), At(-230, -560, 400, 120)) { Text = "All move" };
        all.Clicked.Add(() =>
        {
            foreach (var call in calls) call.Actor();
            // Counted after the calls above, so the number tells how many movements report that
            // they are playing.
            stage.Say($"{calls.Count(static call => call.IsPlay)} move");
        });
        var shake = new PushButton("Shake", ButtonLook.Small(Tint.Orange), At(230, -560, 400, 120)) { Text = "Shake" };
        // The tuple assigns from left to right: the bell is switched off, then on again. With both
        // values equal nothing would change.
        shake.Clicked.Add(() => (shaking.Active, shaking.Active) = (false, true));
        return new("Board moves", new RectTransform().Fill()) { all, shake };
    }

    /// <summary>One goes along the way, and the car keeps with it.</summary>
    private static void AddRace(SceneObject pixels)
    {
        var path = new MotionPath { controlPoints = [new(-380, -260), new(0, -130), new(380, -260), new(0, -400), new(-380, -260)] };
        var pace = new SceneObject("Pace") { new FollowMotionPath { motionPath = path, speed = 3, loop = true } };
        // The last point repeats the first to close the way, so the loop stops one short: five
        // points give four flags.
        for (var i = 0; i < path.controlPoints.Count - 1; i++)
            pixels.Add(Thing("Post", "icons/flag", path.controlPoints[i].X, path.controlPoints[i].Y, 60));
        pixels.Add(new SceneObject("Way") { path });
        pixels.Add(pace);
        pixels.Add(Add(Thing("Car", "icons/race-car", -380, -260, 130), new Follow { FollowObj = pace }).Owner);
    }

    private static T Add<T>(SceneObject thing, params T[] moves) where T : Component
    {
        foreach (var move in moves) thing.Add(move);
        // Callers reach the thing through Owner of this component. An empty list of moves would
        // throw here.
        return moves[^1];
    }

    private static SceneObject Thing(string name, [Names<Sprite>] string picture, float x, float y, float height = 200) =>
        new(name, new Transform { LocalPosition = new(x, y) }) { new SpriteRenderer { Sprite = Resources.Picture(picture), Height = height, SortingOrder = 2 } };
}
