using Dressup;

namespace Story;

/// <summary>People talk, seen down to the waist over a velvet rail. Whoever listens stands in the shade.</summary>
public sealed class DialogueController : StoryPlayer
{
    private const float PanTime = 0.5f;

    /// <summary>In the first story the place is seen from so near that the camera can turn to whoever speaks.</summary>
    private const float NearSize = 31;

    /// <summary>What all places share, and how far others step aside for whoever speaks.</summary>
    private const float Room = 960, Aside = 60;

    /// <summary>By how much everybody is smaller for the third place, and again for the fourth.</summary>
    private const float Smaller = 0.11f;

    private static readonly Dictionary<DialogSide, float> CameraTargets = new()
    {
        [DialogSide.Left] = -18.8f,
        [DialogSide.Right] = 10.4f,
        [DialogSide.Middle] = 0,
        [DialogSide.NewLeft] = -18.8f,
    };

    private DialogItemView[] items = [];

    /// <summary>Those of this talk, from left to right.</summary>
    private DialogueItem[] places = [];
    private DialogueItem? currentItem;
    private int currentIdx;
    private bool configC1;

    public required DialogueItem leftItem { get; init; }
    public required DialogueItem rightItem { get; init; }
    public required DialogueItem middleItem { get; init; }
    public required DialogueItem nLeftItem { get; init; }

    /// <summary>As they stand from left to right.</summary>
    private DialogueItem[] Boxes => [leftItem, nLeftItem, middleItem, rightItem];

    /// <param name="data">Who talks, and about what.</param>
    /// <param name="configC1">It belongs to the first story, where the camera turns to whoever speaks.</param>
    /// <param name="configBgImg">The place is seen whole, and the camera stands still.</param>
    public void Initialize(DialogView data, bool configC1, bool configBgImg)
    {
        (items, this.configC1, currentIdx) = (data.items, configC1, 0);
        Leave();
        ShareRoom();
        Stage.Show(data.backgroundSprite, groundOnly: true).Then(StartConversation);
        if (configC1 && !configBgImg) Stage.Camera.OrthographicSize = NearSize;
    }

    public override void OnPointerDown(PointerEvent e)
    {
        if (currentItem is not { CanTap: true } item) return;
        item.CanTap = false;
        if (item.IsAppendingCharacter()) item.Finish();
        else if (item.optionsHolder.IsEmpty) HideCurrentItem();
    }

    protected override void Leave()
    {
        foreach (var box in Boxes)
        {
            box.Hide();
            box.Leave();
        }
        currentItem = null;
    }

    private DialogueItem BoxOf(DialogItemView item) => item.side switch
    {
        DialogSide.Left => leftItem,
        DialogSide.Right => rightItem,
        DialogSide.Middle => middleItem,
        _ => nLeftItem,
    };

    /// <summary>The more places a talk has, the farther away they are seen, so that no face hides another.</summary>
    private void ShareRoom()
    {
        places = [.. Boxes.Intersect(items.Select(BoxOf))];
        for (var i = 0; i < places.Length; i++)
            places[i].Stand(Room * ((i + 0.5f) / places.Length - 0.5f), size: 1 - Smaller * Math.Max(0, places.Length - 2));
    }

    private void StartConversation()
    {
        if (items.Length > 0) UpdateConversation(items[0]);
        else End();
    }

    private void UpdateConversation(DialogItemView item)
    {
        currentItem = BoxOf(item);
        if (configC1) Pan(CameraTargets.GetValueOrDefault(item.side));
        currentItem.OnClickOption = HideCurrentItem;
        currentItem.Initialize(item, configC1);
        var speaking = Array.IndexOf(places, currentItem);
        foreach (var (i, box) in places.Index())
        {
            box.Person?.IsListening = i != speaking;
            box.StepAside(Math.Sign(i - speaking) * Aside);
        }
    }

    /// <summary>The next one speaks.</summary>
    private void HideCurrentItem()
    {
        // The last one has had its answer.
        if (currentIdx >= items.Length) return;
        HastyTouches.HoldBack();
        if (++currentIdx < items.Length)
        {
            currentItem!.Hide(() => UpdateConversation(items[currentIdx]));
            return;
        }
        if (configC1) Pan(0).Then(EndConversation);
        else EndConversation();
    }

    private void EndConversation()
    {
        currentItem?.Hide();
        End();
    }

    private Tween Pan(float x) => Stage.Camera.Move(new(x, 0), PanTime).Ease(Ease.Linear);
}
