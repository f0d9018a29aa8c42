using System.Collections;
using static VelvetEngine.RectTransform;

namespace Velvet.HomeMap;

/// <summary>The one bubble over the map: it points at what comes next, a task with its price, or one that is being built.</summary>
public sealed class TaskBubble : Component
{
    private const float Width = 208;
    private const float Height = 222;
    private const float TipHeight = 46;

    /// <summary>
    /// The bubble stays below the counters, above the buttons and between their columns at both sides, while its tip still leans to the thing.
    /// </summary>
    private const float UpperRoom = 190;
    private const float LowerRoom = 400;
    private const float SideRoom = 184;
    private const float TipRange = 56;

    private const float FlightTime = 0.55f;
    private const float FlightStep = 0.12f;
    private const int MostStars = 5;

    /// <summary>Seconds in which the player sees that a task has begun, before the next one is offered.</summary>
    private const float BeginTime = 4;

    private string task = "";

    /// <summary>The task that was paid last, until its hourglass has been seen for so many seconds.</summary>
    private string begun = "";
    private float beginLeft;

    private Tween motion;

    public required SceneObject Face { get; init; }
    public required Icon Picture { get; init; }
    public required Icon Star { get; init; }
    public required Label Price { get; init; }
    public required RectTransform Tip { get; init; }

    private static UserModel? User => UserModel.Current;

    /// <summary>Makes the bubble and adds it to the screen.</summary>
    public static TaskBubble AddTo(SceneObject screen)
    {
        var price = new Caption("Price", TextLook.WhiteNumber with { Size = 54 }, At(36, 0, 88, 60));
        var star = new Icon("Star", "icons/star", At(-44, 2, 74, 74));
        var picture = new Icon("Picture", "map-ui/mallet", At(0, 40, 136, 136));
        var button = new Button();
        var face = new Panel("Task", "kit/tooltip", new() { Anchor = Vector2.Zero, Pivot = new(0.5f, 0), Size = new(Width, Height) })
        {
            button,
            new TouchFeel { Sound = "pluck" },
        };
        var tip = new RectTransform { Anchor = new(0.5f, 0), Pivot = new(0.5f, 1), SizeDelta = new(70, TipHeight + 6), AnchoredPosition = new(0, 8) };
        face.Add(new SceneObject("Tip", tip) { new Image { Sprite = Resources.Picture("kit/tooltip-tip"), TakesTouches = false } });
        face.Add(picture);
        face.Add(new Panel("Pill", "kit/pill", At(0, -62, 166, 72)) { star, price });
        var bubble = new TaskBubble { Face = face, Picture = picture, Star = star, Price = price.Label, Tip = tip };
        button.Clicked.Add(bubble.OnClick);
        screen.Add(new SceneObject("Next task", new RectTransform().Fill()) { bubble, face, new TutorialedObj() });
        return bubble;
    }

    /// <summary>The part of the screen that the bubble covers when it points at a place.</summary>
    public static Rect AreaAt(Vector2 place) => new(
        Math.Clamp(place.X - Width / 2, SideRoom, Screen.Width - SideRoom - Width),
        Math.Clamp(place.Y + TipHeight, LowerRoom, Screen.Height - UpperRoom - Height),
        Width,
        Height);

    /// <summary>Goes to a task that was chosen elsewhere.</summary>
    public void PointAt(UserModel user, string id) => Show(user, id);

    /// <summary>Tells that something is missing for the task.</summary>
    public void Shake()
    {
        motion.Kill();
        motion = Tween.Run(0.4f, t => Face.Transform.LocalAngles = new(0, 0, 9 * (1 - t) * MathF.Sin(t * 6 * MathF.PI))).On(this);
    }

    /// <summary>Stars fly from their counter into the bubble, which pops when the last one is there.</summary>
    public IEnumerator TakeStars(int price, Action landed)
    {
        if (UserInfo.Current is { starPropertyView: var counter })
        {
            // They have left the counter, and are spent when they land.
            var left = counter.AddDelayInfo(0, price, delayTimeNotSure: true);
            counter.Decrease(price);
            var flights = new List<Tween>();
            for (var i = 0; i < Math.Min(price, MostStars); i++) flights.Add(Fly(counter.icon.Position, i));
            foreach (var flight in flights) yield return flight;
            landed();
            counter.RemoveDelayInfo(left);
        }
        else landed();
        Sounds.Play("bubble");
        yield return Tween.Scale(Face.Transform, 0, 0.15f).Ease(Ease.InBack);
        (begun, beginLeft, task) = (task, BeginTime, "");
    }

    protected override void OnFrame()
    {
        if (User is not { } user || MapScreen.Current is not { } map) return;
        if (!map.Tasks.IsBusy)
        {
            var next = Next(user, map);
            // Whoever still taps means the task before, so the bubble of the next one waits until that is over.
            Show(user, next == task || !HastyTouches.IsSurprise ? next : "");
        }
        if (!Face.Active) return;
        Follow(map);
        if (task == begun && map.IsAtRest && (beginLeft -= Clock.Delta) <= 0) begun = "";
    }

    /// <summary>What has ended, else what has just begun, else what can be begun now, else what is ready first, else what the stars are still missing for.</summary>
    private string Next(UserModel user, MapScreen map)
    {
        var waiting = user.GetTasks(TaskStatus.Active);
        var building = user.GetTasks(TaskStatus.Build).FindAll(map.IsHere);
        return user.EndedBuilds.Find(map.CanShowEnd)
            ?? building.Find(id => id == begun)
            ?? waiting.Find(id => map.IsHere(id) && Builders.CanBegin(user, id))
            ?? building.MinBy(id => Builders.TimeLeft(user.GetTaskInfo(id)))
            ?? waiting.Find(map.IsHere)
            ?? "";
    }

    private void OnClick()
    {
        if (User is { } user && task.Length > 0) MapScreen.Current?.Touch(user, task);
    }

    private void Show(UserModel user, string next)
    {
        Face.Active = next.Length > 0;
        if (next.Length == 0) return;
        var info = user.GetTaskInfo(next);
        if (next != task)
        {
            task = next;
            Face.Transform.LocalScale = Vector3.Zero;
            Tween.Scale(Face.Transform, 1, 0.3f).Ease(Ease.OutBack);
        }
        var waits = info.Status == TaskStatus.Active;
        Star.Item.Active = waits;
        Picture.Image.Sprite = Resources.Picture(waits ? "map-ui/mallet" : info.Status == TaskStatus.Build ? "icons/hourglass" : "icons/sparkles");
        var (text, x) = waits
            ? ($"{TaskConfig.Current.GetItem(next)!.starCost}", 30)
            : info.Status == TaskStatus.Build ? (StringUtil.FormatTime(Builders.TimeLeft(info)), 0) : ("!", 0);
        (Price.Text, Price.Rect.AnchoredPosition, Price.Rect.Size) = (text, new(x, 0), new(waits ? 90 : 150, 60));
    }

    /// <summary>The tip points at the upper edge of the thing, wherever the camera looks.</summary>
    private void Follow(MapScreen map)
    {
        if (map.PointOf(task) is not { } point || Camera.Main is not { } view) return;
        var place = view.WorldToScreen(point).XY;
        var area = AreaAt(place);
        ((RectTransform)Face.Transform).AnchoredPosition = new(area.Center.X, area.Y);
        Tip.AnchoredPosition = new(Math.Clamp(place.X - area.Center.X, -TipRange, TipRange), Tip.AnchoredPosition.Y);
    }

    private Tween Fly(Vector3 from, int number)
    {
        var star = new Icon("Flying star", "icons/star", At(0, 0, 96, 96));
        Owner.Add(star.Item);
        return Tween.Run(FlightTime, t =>
        {
            star.Item.Active = t > 0;
            var to = Face.Transform.PointToWorld(new(0, Height / 2, 0));
            // It swings out to the side, and falls into the bubble.
            var side = (number % 2 == 0 ? 1 : -1) * (0.7f + 0.2f * number);
            star.Rect.Position = from + (to - from) * t + star.Rect.DirectionToWorld(new(side * MathF.Sin(t * MathF.PI), 0, 0));
            star.Rect.LocalScale = Vector3.One * (1 - 0.4f * t);
            star.Rect.LocalAngles = new(0, 0, 360 * t);
        }).Ease(Ease.InQuad).Delay(number * FlightStep).On(this).Then(() =>
        {
            Sounds.PlayLimited($"star_{Math.Min(number + 1, 3)}");
            World.Destroy(star.Item);
        });
    }
}
