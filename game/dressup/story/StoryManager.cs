using System.Collections;
using Analytics;
using Dressup;
using Velvet.Adverts;
using Velvet.Assets;
using Velvet.Measuring;
using Velvet.Sessions;
using Yq.Tracker;

namespace Story;

/// <summary>Tells the story of the chapter in play, step by step, and leads home.</summary>
public sealed partial class StoryManager : Component
{
    private const string FirstStory = "nv1-c1-story";
    private const float MusicFade = 1.5f, StageFade = 0.4f;

    private static readonly Dictionary<(StoryType, int), AudioClipId> FirstStoryMusic = new()
    {
        [(StoryType.Dialogue, 1)] = AudioClipId.DramaScene,
        [(StoryType.CutScene, 2)] = AudioClipId.BGSad,
    };

    /// <summary>The talk whose place is seen whole.</summary>
    private const string WholeTalk = "c1c1-dialogue-4";

    private StoryItem[] items = [];
    private Bundle? assetBundle;
    private bool isFirst;
    private int currentIdx;
    private bool hasLeft;

    public static StoryManager? Current { get; private set; }

    /// <summary>Seen until the story begins, and when it is told.</summary>
    public FadeGroup EmptyStage { get; } = new() { BlocksTouches = false };

    public required StoryStage Stage { get; init; }

    /// <summary>Plays the talks of the first story.</summary>
    public required DialogueController conficC1DialogueController { get; init; }
    public required DialogueController dialogueController { get; init; }
    public required CutSceneController cutSceneController { get; init; }
    public required AnimateController animateController { get; init; }

    public void OnClickSkip()
    {
        if (hasLeft) return;
        Tracker.LogEvent("Feature_selected_skip_story");
        Track(Feature_STORY_TRACKING.TRACKING_TYPE._skip);
        GoHome();
    }

    protected override void OnCreate()
    {
        Current = this;
        YqTracker.SetScene("Story");
        AdvertisementManager.Instance?.HideBannerAd();
    }

    protected override void OnFirstFrame()
    {
        foreach (var player in new StoryPlayer[] { conficC1DialogueController, dialogueController, cutSceneController, animateController })
            player.Callback = CallbackStoryItem;
        StartRoutine(Begin());
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(Current, this)) Current = null;
    }

    /// <summary>It begins when the curtain is open and nothing else wants the player.</summary>
    private IEnumerator Begin()
    {
        if (PlayerData.current?.dressupData is { } record && CharacterDataTable.Instance?.GetData(record.currentId) is { } heroine
            && heroine.GetCurrentChapterData() is { } chapter)
        {
            (items, isFirst) = (chapter.storyItems, chapter.storyAssetBundle == FirstStory);
            assetBundle = AssetBundleManager.HasAssetBundle(chapter.storyAssetBundle)
                ? AssetBundleManager.Instance?.GetAssetBundle(chapter.storyAssetBundle)
                : null;
            if (ChapterView.Load(chapter) is { } view)
                Stage.Worn[heroine.name.ToLowerInvariant()] = new ChapterLook(view.defaultSkin, [], view.taskView).Compose();
        }
        if (items.Length > 0) PrepareStep(items[0]);
        yield return Wait.Until(static () => !Attention.IsElsewhere);
        Tween.Fade(EmptyStage, 0, StageFade);
        if (items.Length > 0) StartStory();
        else GoHome();
    }

    public void StartStory()
    {
        AudioManager.Instance?.BeginMusic(AudioClipId.StoryScene, fadeOut: 0.5f, fadeIn: 1);
        currentIdx = 0;
        UpdateStory(0);
        Track(Feature_STORY_TRACKING.TRACKING_TYPE._start);
    }

    /// <summary>A step has ended: the next one begins, or the way leads home.</summary>
    public void CallbackStoryItem()
    {
        if (hasLeft) return;
        if (++currentIdx < items.Length)
        {
            UpdateStory(currentIdx);
            return;
        }
        // The curtain falls on the stage, not on the dark.
        Tween.Fade(EmptyStage, 1, StageFade);
        GoHome();
    }

    public void UpdateStory(int idx)
    {
        Track(Feature_STORY_TRACKING.TRACKING_TYPE._next);
        var step = items[idx];
        if (Resources.Load<TextAsset>(step.storyConfig) is not { } file)
        {
            CallbackStoryItem();
            return;
        }
        if (isFirst && FirstStoryMusic.TryGetValue((step.type, idx), out var music)) AudioManager.Instance?.BeginMusic(music, MusicFade, MusicFade);
        switch (step.type)
        {
            case StoryType.Dialogue:
                var player = isFirst ? conficC1DialogueController : dialogueController;
                player.Owner.Active = true;
                player.Initialize(
                    new(Read<DialogData>(file), assetBundle), isFirst, configBgImg: isFirst && step.storyConfig.EndsWith(WholeTalk, StringComparison.Ordinal));
                break;
            case StoryType.CutScene:
                cutSceneController.Owner.Active = true;
                cutSceneController.Initialize(new(Read<CutSceneData>(file), assetBundle), isFirst);
                break;
            default:
                animateController.Owner.Active = true;
                animateController.Initialize(new(Read<AnimateData>(file), assetBundle));
                break;
        }
        AdvertisementManager.Instance?.HideBannerAd();
        if (idx + 1 < items.Length) PrepareStep(items[idx + 1]);
    }

    /// <summary>The picture that a step begins with is decoded while the one before it is told.</summary>
    private void PrepareStep(StoryItem step)
    {
        if (Resources.Load<TextAsset>(step.storyConfig) is not { } file) return;
        StoryPicture.Prepare(assetBundle.FindForStory<Sprite>(step.type switch
        {
            StoryType.Dialogue => Read<DialogData>(file).backgroundSprite,
            StoryType.CutScene => Read<CutSceneData>(file).items[0].backgroundSprite,
            _ => Read<AnimateData>(file).backgroundName,
        }));
    }

    private static T Read<T>(TextAsset file) => PlainJson.Read<T>(file.Text)!;

    private void Track(Feature_STORY_TRACKING.TRACKING_TYPE type)
    {
        if (PlayerData.current?.dressupData is { } record && record.GetChapterData() is { } chapter)
            AppEventTracker.LogEventStory(type, chapter.id, record.currentId, currentIdx);
    }

    private void GoHome()
    {
        if (hasLeft) return;
        hasLeft = true;
        UntoldStory.Forget();
        Model.Instance.UpdatePlayerDressupData();
        LoadSceneUtility.LoadScene(LoadSceneUtility.DressupScene);
    }
}
