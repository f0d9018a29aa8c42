using Dressup;
using Velvet.People;

namespace Story;

/// <summary>One of the places of a talk: somebody stands there, with a card for the words, a name and answers of their own.</summary>
public sealed class DialogueItem : Component
{
    /// <summary>The line with which the music turns hopeful.</summary>
    private const string HopefulLine = "40028";
    private const float CardTime = 0.12f, CardGrowth = 0.35f, NameWay = 236;

    /// <summary>Whoever comes rises as soon as whoever stood there has gone.</summary>
    private const float GoTime = 0.2f, ComeTime = 0.3f, AsideTime = 0.3f;

    /// <summary>So far down nothing of anybody looks over the rail.</summary>
    private const float Hidden = -1000;

    private string[] content = [], extras = [];
    private string speaker = "";
    private Tween arrival;
    private float place;

    public required StoryStage Stage { get; init; }

    /// <summary>Where whoever speaks stands, over the rail and in front of the others.</summary>
    public required RectTransform characterImage { get; init; }
    public required Panel Card { get; init; }
    public required Ribbon characterName { get; init; }
    public required StoryLines contentText { get; init; }
    public required AnswerRow optionsHolder { get; init; }

    /// <summary>What is seen around some speakers.</summary>
    public List<ConfigC1Dialog> listCf { get; } = [];

    /// <summary>An answer was chosen.</summary>
    [Fresh] public Action? OnClickOption { get; set; }

    /// <summary>Who stands there, also while others speak.</summary>
    public StoryPerson? Person { get; private set; }

    public bool CanTap { get => contentText.CanTap; set => contentText.CanTap = value; }

    /// <param name="x">From the middle of the room. The name stands below as far as the card reaches.</param>
    /// <param name="size">Of whoever stands there.</param>
    public void Stand(float x, float size)
    {
        place = x;
        Tween.KillOf(characterImage);
        (characterImage.AnchoredPosition, characterImage.LocalScale) = (new(x, characterImage.AnchoredPosition.Y), new(size, size, 1));
        characterName.Rect.AnchoredPosition = new(Math.Clamp(x, -NameWay, NameWay), characterName.Rect.AnchoredPosition.Y);
    }

    /// <summary>Makes room for whoever speaks beside it.</summary>
    public void StepAside(float way) => Tween.MoveAnchoredX(characterImage, place + way, AsideTime);

    public bool IsAppendingCharacter() => contentText.IsAppendingCharacter;

    /// <param name="data">Who says what.</param>
    /// <param name="configC1">It belongs to the first story. In others, everybody says one line at a time, and no more of it is read.</param>
    public void Initialize(DialogItemView data, bool configC1)
    {
        var isThere = Person is not null && speaker == data.character.Name;
        if (!isThere) Bring(data.character.Name, data.character.Extras);
        else if (!data.character.Extras.SequenceEqual(extras)) Person!.Figure.Wear([.. Stage.WornBy(speaker), .. data.character.Extras]);
        extras = data.character.Extras;
        Person?.Mood = data.character.Mood;
        characterImage.MoveLast();
        characterName.Label.Text = data.name;
        characterName.Item.Active = data.name.Length > 0;
        content = [.. data.content.Take(configC1 ? int.MaxValue : 1).Select(StoryAssets.Text)];
        optionsHolder.Offer(data.options, () => OnClickOption?.Invoke());
        contentText.HasAnswers = !optionsHolder.IsEmpty;
        foreach (var entry in listCf) entry.effect.Active = configC1 && entry.nameChar == speaker;
        if (configC1 && data.content.Contains(HopefulLine)) AudioManager.Instance?.BeginMusic(AudioClipId.Haohung, fadeOut: 0.5f, fadeIn: 1);
        if (isThere) Enter();
    }

    /// <summary>The card has come: its words begin.</summary>
    public void StartAppendCharacterAfterAnimate() => Co_AppendCharacterCoroutine();

    public void Co_AppendCharacterCoroutine() => contentText.Write(content, 0);

    public void Finish() => contentText.Finish();

    /// <summary>Takes the words away; whoever has spoken stays and listens.</summary>
    public void Hide(Action? callback = null)
    {
        // Those whom the player dresses have the longest hair: it hides nobody's face from behind.
        if (Stage.WornBy(speaker).Count > 0) characterImage.MoveFirst();
        contentText.Clear();
        optionsHolder.Clear();
        Owner.FadeOut(CardTime);
        callback?.Invoke();
    }

    /// <summary>Nobody stands there any more, or is about to.</summary>
    public void Leave()
    {
        arrival.Kill();
        if (Person is not null) World.Destroy(Person.Item);
        (Person, speaker) = (null, "");
        foreach (var entry in listCf) entry.effect.Active = false;
    }

    protected override void OnCreate() => contentText.Written = () =>
    {
        Person?.IsTalking = false;
        optionsHolder.Reveal();
    };

    /// <summary>Whoever stood there goes down behind the rail, and whoever speaks comes up. Those who are only heard have no picture.</summary>
    private void Bring(string name, string[] extras)
    {
        arrival = Tween.Sequence().On(this);
        if (Person is { } before)
        {
            Tween.MoveAnchoredY(before.Rect, Hidden, GoTime).Ease(Ease.InSine).Then(() => World.Destroy(before.Item));
            arrival.Pause(GoTime);
        }
        speaker = name;
        Person = name.Length > 0 ? NewPerson(Stage.WornBy(name), extras) : null;
        if (Person is { } person) arrival.Append(Tween.MoveAnchoredY(person.Rect, 0, ComeTime).Ease(Ease.OutSine));
        arrival.Call(Enter);
    }

    /// <summary>Whoever the player dresses has the heroine's figure, and their own face is one of their skins.</summary>
    private StoryPerson? NewPerson(IReadOnlyList<string> worn, string[] extras)
    {
        if (Cast.Find(worn.Count > 0 ? "nerys" : speaker, RectTransform.At(0, Hidden, characterImage.Width, characterImage.Height)) is not { } person) return null;
        person.Figure.Clothes.AddRange([.. worn, .. extras]);
        characterImage.Owner.Add(person);
        return person;
    }

    private void Enter()
    {
        Owner.FadeIn(CardTime);
        Tween.KillOf(Card.Rect);
        Card.Rect.LocalScale = new(0.9f, 0.9f, 1);
        Tween.Scale(Card.Rect, 1, CardGrowth).Ease(Ease.OutBack);
        Person?.IsTalking = true;
        StartAppendCharacterAfterAnimate();
    }

    /// <summary>What is seen while somebody speaks.</summary>
    public sealed class ConfigC1Dialog
    {
        /// <summary>Who it belongs to, as in <see cref="Cast"/>.</summary>
        public required string nameChar;
        public required SceneObject effect;
    }
}
