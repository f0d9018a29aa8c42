namespace Velvet.HomeMap;

/// <summary>What people say in passing, one at a time, and only while nothing else wants to be read.</summary>
public sealed class PassingTalks : Component
{
    private const int ChatsOfHundred = 30, ChatsOnTheWay = 75;

    /// <summary>Seconds of silence between two bubbles that nobody asked for.</summary>
    private const float Silence = 6;

    /// <summary>One of these shows over whoever is touched and has nothing to say.</summary>
    private static readonly FloatEmojiType[] Greetings = [FloatEmojiType.Happy, FloatEmojiType.Surprise];

    private float quietUntil;
    private SpeechBubble? bubble;
    private MapPerson? withNews;
    private NoticeBubble? sign;

    /// <summary>Somebody has come to a place and does something there.</summary>
    public void Arrived(MapPerson person, string act, MapSpot spot)
    {
        if (!CanTalk) return;
        if (TalkConfig.Current.GetTalkId(person.Who.Id, act, spot.Point.id) is { } line) Say(person, Texts.Of("talk." + line.id));
        else if (RandomSource.Range(0, 100) < ChatsOfHundred) Chat(person, spot.Thing.Area);
    }

    /// <summary>Says something while doing something else: mostly of the place, as each has a single line for the way, which everybody soon knows.</summary>
    public void Mutter(MapPerson person, string act)
    {
        if (!CanTalk || RandomSource.Range(0, 100) < ChatsOnTheWay && Chat(person, person.Spot?.Thing.Area ?? "")) return;
        if (TalkConfig.Current.GetTalkId(person.Who.Id, act, "") is { } line) Say(person, Texts.Of("talk." + line.id));
    }

    /// <summary>Says something of the place, and shows the mood with it; false when there is nothing to say.</summary>
    public bool Chat(MapPerson person, string area, bool isPleased = false)
    {
        if (SpeechConfig.Current.Next(person.Who.Id, area, isPleased) is not { } line) return false;
        FloatingEmoji.Over(person.Head.Transform, line.mood);
        Say(person, Texts.Of(line.id));
        return true;
    }

    /// <summary>One of those of whom there is news has a sign over the head.</summary>
    public void ShowNews(IReadOnlyList<MapPerson> people)
    {
        var first = people.FirstOrDefault(static person => NewsOf(person) is not null);
        if (first == withNews) return;
        withNews = first;
        sign?.Stop();
        sign = first is null ? null : BubbleExtension.Bubble<NoticeBubble>(first.Head);
        if (sign is null) return;
        sign.Touched = () => Answer(first!);
        sign.Speak(0, "", autoStop: false, usePadding: false);
    }

    /// <summary>Somebody was touched: news comes first.</summary>
    public void Answer(MapPerson person)
    {
        if (MapScreen.Current is { IsAtRest: false }) return;
        if (NewsOf(person) is { } news)
        {
            news.NewInfoToCheck = false;
            PopupPanelManager.Show<CharacterInfoPanel>(new CharacterInfoBoxData(person.Who.Id));
            return;
        }
        Sounds.Play("pluck");
        person.Do(person.Can("wave") ? "wave" : "happy");
        if (SpeechConfig.Current.Next(person.Who.Id, person.Spot?.Thing.Area ?? "") is { } line)
        {
            Stop();
            Say(person, Texts.Of(line.id));
        }
        else FloatingEmoji.Over(person.Head.Transform, Greetings[RandomSource.Range(0, Greetings.Length)]);
    }

    private static CharacterItemModel? NewsOf(MapPerson person) =>
        UserModel.Current?.GetDataModel<CharacterInfoUserModel>()?.GetCharacterById(person.Who.Id) is { NewInfoToCheck: true } known ? known : null;

    public void Say(MapPerson person, string text) => Say(person.Head, text);

    /// <summary>Says something over whatever it is, unless something is said already.</summary>
    public void Say(SceneObject speaker, string text)
    {
        if (bubble is { IsActive: true } || BubbleExtension.Bubble<SpeechBubble>(speaker) is not { } free) return;
        bubble = free;
        bubble.Speak(0, text, autoStop: true, usePadding: true);
        // No sign of somebody else lies over what is to be read.
        bubble.Transform.MoveLast();
        quietUntil = Clock.Now + bubble.ReadTime + Silence;
    }

    public void Stop()
    {
        if (bubble is { IsActive: true }) bubble.IsActive = false;
    }

    private bool CanTalk => Clock.Now >= quietUntil && MapScreen.Current is null or { IsQuiet: true };

    /// <summary>Whatever opens over the map comes first.</summary>
    protected override void OnFrame()
    {
        if (bubble is { IsActive: true } said) said.PauseOrResume(MapScreen.Current is { IsQuiet: false } || IsAway(said.target));
        // Whoever speaks needs no sign.
        sign?.PauseOrResume(bubble is { IsActive: true } && bubble.target == sign.target || IsAway(sign.target));

        // Between two rooms only the head is switched off. A customer who has gone home with his ice is switched off whole, and his line has to end all the same.
        static bool IsAway(SceneObject? head) => head is { Active: false };
    }
}
