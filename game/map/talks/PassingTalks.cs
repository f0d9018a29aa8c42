namespace Velvet.HomeMap;

/// <summary>What people say in passing, one at a time, and only while nothing else wants to be read.</summary>
public sealed class PassingTalks : Component
{
    private const int ChatsOfHundred = 30;

    /// <summary>Seconds of silence between two bubbles that nobody asked for.</summary>
    private const float Silence = 6;

    /// <summary>Each signs his own way when he says nothing.</summary>
    private static readonly FloatEmojiType[] Greetings = [FloatEmojiType.Happy, FloatEmojiType.Surprise];

    private float quietUntil;
    private SpeechBubble? bubble;

    /// <summary>Somebody has come to a place and does something there.</summary>
    public void Arrived(MapPerson person, string act, MapSpot spot)
    {
        if (!CanTalk) return;
        if (TalkConfig.Current.GetTalkId(person.Who.Id, act, spot.Point.id) is { } line) Say(person, Texts.Of("talk." + line.id));
        else if (RandomSource.Range(0, 100) < ChatsOfHundred) Chat(person, spot.Thing.Area);
    }

    /// <summary>Says something while doing something else.</summary>
    public void Mutter(MapPerson person, string act)
    {
        if (CanTalk && TalkConfig.Current.GetTalkId(person.Who.Id, act, "") is { } line) Say(person, Texts.Of("talk." + line.id));
    }

    /// <summary>Says something of the place, and shows the mood with it.</summary>
    public void Chat(MapPerson person, string area)
    {
        if (SpeechConfig.Current.Next(person.Who.Id, area) is not { } line) return;
        FloatingEmoji.Over(person.Head.Transform, line.mood);
        Say(person, Texts.Of(line.id));
    }

    /// <summary>Somebody was touched.</summary>
    public void Answer(MapPerson person)
    {
        if (MapScreen.Current is { IsAtRest: false }) return;
        Sounds.Play("pluck");
        person.Do(person.Can("wave") ? "wave" : "happy");
        if (SpeechConfig.Current.Next(person.Who.Id, person.Spot?.Thing.Area ?? "") is { } line)
        {
            Stop();
            Say(person, Texts.Of(line.id));
        }
        else FloatingEmoji.Over(person.Head.Transform, Greetings[RandomSource.Range(0, Greetings.Length)]);
    }

    public void Say(MapPerson person, string text) => Say(person.Head, text);

    /// <summary>Says something over whatever it is, unless something is said already.</summary>
    public void Say(SceneObject speaker, string text)
    {
        if (bubble is { IsActive: true } || BubbleExtension.Bubble<SpeechBubble>(speaker) is not { } free) return;
        bubble = free;
        bubble.Speak(0, text, autoStop: true, usePadding: true);
        quietUntil = Clock.Now + bubble.ReadTime + Silence;
    }

    public void Stop()
    {
        if (bubble is { IsActive: true }) bubble.IsActive = false;
    }

    private bool CanTalk => Clock.Now >= quietUntil && MapScreen.Current is null or { IsAtRest: true };

    /// <summary>Whatever opens over the map comes first.</summary>
    protected override void OnFrame()
    {
        if (bubble is { IsActive: true } said) said.PauseOrResume(MapScreen.Current is { IsAtRest: false });
    }
}
