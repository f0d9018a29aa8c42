using System.Collections;
using Analytics;
using Dressup;
using Velvet.Adverts;
using Velvet.Measuring;
using Velvet.People;
using Velvet.Sessions;
using Yq.Tracker;

namespace Story;

/// <summary>Tells the story of the chapter in play, step by step, and leads home.</summary>
public sealed partial class StoryManager : Component
{
    private const string Nerys = "0";
    private const string FirstStory = "nv1-c1-story";
    private const float MusicFade = 1.5f, StageFade = 0.4f;

    private static readonly Dictionary<(StoryType, int), AudioClipId> FirstStoryMusic = new()
    {
        [(StoryType.Dialogue, 1)] = AudioClipId.DramaScene,
        [(StoryType.CutScene, 2)] = AudioClipId.BGSad,
    };

    private StoryItem[] items = [];
    private IReadOnlyList<string> look = Cast.NerysEveryday;
    private string bundle = "";
    private int currentIdx;
    private bool hasLeft;

    public static StoryManager? Current { get; private set; }

    /// <summary>Seen until the story begins, and when it is told.</summary>
    public FadeGroup EmptyStage { get; } = new() { BlocksTouches = false };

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
        foreach (var player in new StoryPlayer[] { dialogueController, cutSceneController, animateController }) player.Callback = CallbackStoryItem;
        StartRoutine(StartStory());
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(Current, this)) Current = null;
    }

    /// <summary>It begins when the curtain is open and nothing else wants the player.</summary>
    private IEnumerator StartStory()
    {
        var record = PlayerData.current?.dressupData;
        var chapter = record is null ? null : CharacterDataTable.Instance?.GetData(record.currentId)?.GetCurrentChapterData();
        if (chapter is { storyItems: [var first, ..] }) PrepareStep(first);
        yield return Wait.Until(static () => !Attention.IsElsewhere);
        Tween.Fade(EmptyStage, 0, StageFade);
        if (chapter is null || chapter.storyItems.Length == 0)
        {
            GoHome();
            yield break;
        }
        (items, bundle) = (chapter.storyItems, chapter.storyAssetBundle);
        if (record!.currentId == Nerys && ChapterView.Load(chapter) is { } view) look = new ChapterLook(view.defaultSkin, [], view.taskView).Compose();
        AudioManager.Instance?.ChangeMusic(AudioClipId.StoryScene, 0.5f);
        UpdateStory(0);
        Track(Feature_STORY_TRACKING.TRACKING_TYPE._start);
    }

    private void CallbackStoryItem()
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

    private void UpdateStory(int idx)
    {
        Track(Feature_STORY_TRACKING.TRACKING_TYPE._next);
        var step = items[idx];
        if (Resources.Load<TextAsset>(step.storyConfig) is not { } file)
        {
            CallbackStoryItem();
            return;
        }
        if (bundle == FirstStory && FirstStoryMusic.TryGetValue((step.type, idx), out var music)) AudioManager.Instance?.ChangeMusic(music, MusicFade);
        switch (step.type)
        {
            case StoryType.Dialogue:
                dialogueController.Owner.Active = true;
                dialogueController.Initialize(PlainJson.Read<DialogData>(file.Text)!, look, bundle == FirstStory);
                break;
            case StoryType.CutScene:
                cutSceneController.Owner.Active = true;
                cutSceneController.Initialize(PlainJson.Read<CutSceneData>(file.Text)!, look);
                break;
            default:
                animateController.Owner.Active = true;
                animateController.Initialize(PlainJson.Read<AnimateData>(file.Text)!);
                break;
        }
        if (idx + 1 < items.Length) PrepareStep(items[idx + 1]);
    }

    /// <summary>The picture that a step begins with is decoded while the one before it is told.</summary>
    private static void PrepareStep(StoryItem step)
    {
        if (Resources.Load<TextAsset>(step.storyConfig) is not { } file) return;
        StoryPicture.Prepare(step.type switch
        {
            StoryType.Dialogue => PlainJson.Read<DialogData>(file.Text)!.backgroundSprite,
            StoryType.CutScene => PlainJson.Read<CutSceneData>(file.Text)!.items[0].backgroundSprite,
            _ => PlainJson.Read<AnimateData>(file.Text)!.backgroundName,
        });
    }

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
