using MySkel;
using System.Globalization;
using System.Text;
using JxCore;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.HomeMap;

/// <summary>The tailor's last letter: it comes out of its envelope, and its lines are read below it.</summary>
[Plays("Map/Letter", Animation)]
[Plays("Map/LetterPhoto", Animation)]
public sealed class Letter : ContentUIBase<Letter>
{
    private const string Animation = "animation";

    /// <summary>Seconds until somebody begins to read.</summary>
    private const float ReadingDelay = 2.3f;

    /// <summary>How fast somebody reads, in letters a second, and the fewest seconds for a line.</summary>
    private const float ReadingSpeed = 15;
    private const float LeastTime = 2;

    /// <summary>The signs of East Asia tell more than letters, and take longer.</summary>
    private const char FirstSign = '\u2E80';

    /// <summary>How long the paper folds at the end of its animation.</summary>
    private const float FoldingTime = 1.6f;

    /// <summary>Ratios of a narrow and a broad window, and how large everything is in each.</summary>
    private const float NarrowRatio = 1.7777778f, BroadRatio = 1.3333334f, NarrowSize = 1, BroadSize = 1.2f;

    private MySkeletonGraphic? anim;

    /// <summary>The key of what is read.</summary>
    [NamesText] public required string _subtitleKey { get; init; }
    public required SubtitlePlayer _subtitlePlayer { get; init; }
    public required Transform _skelParent { get; init; }

    /// <summary>Paper and photograph, which grow on a broad window.</summary>
    public required Transform _skelAnchoredObj { get; init; }

    /// <summary>The old photograph that comes with it.</summary>
    public required MySkeletonGraphic _animBlackAndWhite { get; init; }

    /// <summary>What is switched on with it.</summary>
    public SceneObject[] nodes { get; init; } = [];

    public static void AddTo(SceneObject screen)
    {
        var lines = new Caption("Lines", TextLook.WhiteWords with { Size = 52 }, Pinned(Alignment.LowerCenter, 0, 150, 920, 260));
        var photo = new MySkeletonGraphic { skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Map/LetterPhoto"), TakesTouches = false };
        var holder = new SceneObject("Paper", At(0, 160, 0, 0));
        var veil = new Panel("Veil", "kit/pixel", new RectTransform().Fill()) { Image = { Color = Palette.Veil.WithA(0.94f) } };
        var player = new SubtitlePlayer { Text = lines.Label };
        var pages = new SceneObject("Pages", new RectTransform().Fill()) { holder, new SceneObject("Photo", At(0, 160, 0, 0)) { photo } };
        var content = new SceneObject("Letter", new RectTransform().Fill()) { veil, pages, lines };
        screen.Add(new SceneObject("Letter scene", new RectTransform().Fill())
        {
            new Letter
            {
                _content = content,
                _subtitleKey = "letter.L12.text",
                _subtitlePlayer = player,
                _skelParent = holder.Transform,
                _skelAnchoredObj = pages.Transform,
                _animBlackAndWhite = photo,
                nodes = [veil],
            },
            player,
            content,
        });
    }

    public override void Show() => Show(new MySkeletonGraphic { skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Map/Letter"), TakesTouches = false });

    /// <summary>Plays a letter once, and ends with it.</summary>
    public void Show(MySkeletonGraphic letter)
    {
        base.Show();
        foreach (var node in nodes) node.Active = true;
        anim = letter;
        _skelParent.Owner.Add(new SceneObject("Paper", new RectTransform()) { letter });
        (_subtitlePlayer.Subtitle, var time) = Timed(Texts.Of(_subtitleKey));
        letter.AnimationState?.ClearTracks();
        if (Play(letter, time) is { } paper) paper.Complete += _ => Compeleted();
        Play(_animBlackAndWhite, time);
        SoundManager_N.Instance?.PlayBGMusic("Letter", loop: true);
        BlackBar.Current?.Hide();
        if (SkipButton.Current is { } skip)
        {
            skip.Skipped = Compeleted;
            skip.Show();
        }
        CallLater(_subtitlePlayer.Play, ReadingDelay);
    }

    public void Compeleted()
    {
        if (IsShow) Hide();
    }

    public override void Hide()
    {
        CancelCalls();
        _subtitlePlayer.Stop();
        if (SkipButton.Current is { IsShow: true } skip) skip.Hide();
        SoundManager_N.Instance?.PlayMapBGM(UserModel.Current?.CurrentMap ?? MapType.House);
        BlackBar.Current?.Show();
        base.Hide();
    }

    /// <summary>Fits the letter to the window, whose longer side counts as its width, whichever way it stands.</summary>
    public void RefreshRatio()
    {
        var ratio = MathF.Max(Screen.Aspect, 1 / Screen.Aspect);
        var scale = Numbers.Lerp(NarrowSize, BroadSize, Numbers.Clamp01((ratio - NarrowRatio) / (BroadRatio - NarrowRatio)));
        _skelAnchoredObj.LocalScale = new(scale, scale, 1);
    }

    protected override void OnCreate() => _content.Active = false;

    /// <summary>The paper is gone when nothing is seen of it any more.</summary>
    protected override void Switch(bool isOn)
    {
        if (isOn)
        {
            World.Destroy(anim?.Owner);
            _content.FadeIn();
        }
        else _content.FadeOut().Then(() => World.Destroy(anim?.Owner));
    }
    protected override void OnFirstFrame() => RefreshRatio();

    /// <summary>The paper folds when its last line has been read.</summary>
    private static TrackEntry? Play(MySkeletonGraphic thing, float readingTime)
    {
        if (thing.AnimationState?.SetAnimation(0, Animation, false) is not { } track) return null;
        track.TimeScale = (track.Animation.Duration - FoldingTime) / (ReadingDelay + readingTime);
        return track;
    }

    /// <summary>The lines of a letter one after another, each for as long as it takes to read, and the seconds of all.</summary>
    internal static (string Text, float Time) Timed(string letter)
    {
        var (text, at) = (new StringBuilder(), 0f);
        foreach (var (number, line) in Lines(letter).Index())
        {
            var end = at + MathF.Max(LeastTime, line.Sum(static sign => sign < FirstSign ? 1 : 2) / ReadingSpeed);
            text.Append(CultureInfo.InvariantCulture, $"{number + 1}\n{Time(at)}-->{Time(end)}\n{line}\n\n");
            at = end;
        }
        return (text.ToString(), at);

        static string Time(float seconds) => TimeSpan.FromSeconds(seconds).ToString(@"hh\:mm\:ss\,fff", CultureInfo.InvariantCulture);
    }

    /// <summary>Greeting, letter and signature are apart in the text. Only the letter has sentences.</summary>
    private static IEnumerable<string> Lines(string letter) => letter.Split('¦') is [var greeting, var words, var signature]
        ? [greeting, .. words.Replace(". ", ".¦").Replace("? ", "?¦").Replace("。", "。¦").Split('¦', StringSplitOptions.RemoveEmptyEntries), signature]
        : [letter];
}
