using Dressup;
using Velvet.People;

namespace Story;

/// <summary>Two people talk, seen down to the waist over a velvet rail. Whoever listens stands in the shade.</summary>
public sealed partial class DialogueController : StoryPlayer
{
    /// <summary>The line with which the music turns hopeful.</summary>
    private const string HopefulLine = "40028";
    private const float SlideTime = 0.35f, SlideWay = 60;

    private readonly Dictionary<DialogSide, (string Name, StoryPerson Person)> present = [];
    private DialogItemData[] items = [];
    private IReadOnlyList<string> nerysLook = [];
    private int currentIdx, linesAtOnce;

    public required SceneObject Persons { get; init; }
    public required Panel Card { get; init; }
    public required Ribbon NamePlate { get; init; }

    /// <summary>A letter with every picture.</summary>
    protected override float Interval => 0.005f;

    /// <param name="data">Who talks, and about what.</param>
    /// <param name="look">What Nerys wears.</param>
    /// <param name="configC1">It belongs to the first story. In others, everybody says one line at a time, and no more of it is read.</param>
    public void Initialize(DialogData data, IReadOnlyList<string> look, bool configC1)
    {
        linesAtOnce = configC1 ? int.MaxValue : 1;
        (items, currentIdx, nerysLook) = (data.items, 0, look);
        Stage.Show(data.backgroundSprite);
        foreach (var (_, person) in present.Values) World.Destroy(person.Item);
        present.Clear();
        UpdateConversation();
    }

    protected override void Advance()
    {
        if (++currentIdx < items.Length) UpdateConversation();
        else End();
    }

    protected override void LineBegins()
    {
        Card.Item.Active = NamePlate.Item.Active = true;
        Tween.KillOf(Card.Rect);
        Card.Rect.LocalScale = new(0.9f, 0.9f, 1);
        Tween.Scale(Card.Rect, 1, SlideTime).Ease(Ease.OutBack);
    }

    protected override void LineWritten()
    {
        foreach (var (_, person) in present.Values) person.IsTalking = false;
    }

    private void UpdateConversation()
    {
        var item = items[currentIdx];
        var (name, mood) = Cast.Read(item.characterAvatar);
        var isThere = present.TryGetValue(item.side, out var last) && last.Name == name;
        var speaker = Bring(item.side, name);
        speaker.Mood = mood;
        foreach (var (_, person) in present.Values) person.IsListening = person != speaker;
        speaker.IsTalking = true;
        var isLeft = item.side is not DialogSide.Right;
        NamePlate.Rect.AnchoredPosition = new(isLeft ? -236 : 236, NamePlate.Rect.AnchoredPosition.Y);
        NamePlate.Label.Text = Line(item.characterName);
        // Whoever comes in speaks when they stand there.
        Card.Item.Active = NamePlate.Item.Active = isThere;
        if (item.contentId.Contains(HopefulLine)) AudioManager.Instance?.ChangeMusic(AudioClipId.Haohung, 0.5f);
        Write([.. item.contentId.Take(linesAtOnce).Select(Line)], [.. item.options.Select(Line)], isThere ? 0 : SlideTime);
    }

    /// <summary>Whoever speaks takes the place of whoever stood there.</summary>
    private StoryPerson Bring(DialogSide side, string name)
    {
        if (present.TryGetValue(side, out var before))
        {
            if (before.Name == name) return before.Person;
            World.Destroy(before.Person.Item);
        }
        var x = side is DialogSide.Right ? 226 : -288;
        var person = Cast.New(name, RectTransform.At(x + MathF.Sign(x) * SlideWay, 176, 717, 851));
        if (name == "nerys") person.Figure.Clothes.AddRange(nerysLook);
        present[side] = (name, person);
        Persons.Add(person);
        Tween.MoveAnchoredX(person.Rect, x, SlideTime).Ease(Ease.OutBack);
        return person;
    }
}
