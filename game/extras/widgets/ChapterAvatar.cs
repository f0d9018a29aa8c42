/*
 * Builds the card of one chapter and switches it between four states: locked, current, completed
 * and gift waiting. The constructor puts every panel into the tree but picks no state. Init fills
 * in picture and title and ends locked, so another state has to be set after it. Each SetAs method
 * first clears them all through HideAllPanel, then turns on its own panel, so no two of them show
 * together.
 */
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Dressup;

/// <summary>A chapter to choose: where it plays, what it is called, and how far the player has come in it.</summary>
[Plays("Effects/Skel/GiftBox", "still1")]
public sealed class ChapterAvatar : Part
{
    public const int Width = 320, Height = 500;
    private const int PictureWidth = Width - 44, PictureHeight = 330;

    private readonly Image border = new();
    /// <summary>
    /// The height follows the shape of the screen: on 1080 by 1920 a width of 276 gives about 490.
    /// That is more than the window's 330, hence the ClipArea beside it.
    /// </summary>
    private readonly Icon chapterAvatar = new("Place", "kit/pixel", At(0, 0, PictureWidth, PictureWidth * Screen.Height / Screen.Width));
    private readonly Caption chapterName = new("Name", TextLook.Words with { Size = 34 }, At(0, -166, Width - 40, 90));
    private readonly SceneObject lockedPanel = new("Locked", At(0, 64, PictureWidth, PictureHeight))
    {
        new Image { Color = Color.Hex("C9A7EAC0"), TakesTouches = false },
        new Icon("Lock", "icons/lock", At(0, 0, 150, 150)),
    };
    private readonly CheckMark completedPanel = new("Completed", Pinned(Alignment.UpperRight, 14, 14, 88, 88));
    private readonly SceneObject selectedPanel = new("Selected", new RectTransform().Fill());
    private readonly PushButton playButton = new("Play", ButtonLook.Round(Tint.Green), At(0, 74, 140, 140)) { Icon = "kit/glyph-play" };
    private readonly Caption progressText =
        new("Percent", TextLook.OnBar, new RectTransform().Fill());
    private readonly ProgressBar progress;
    private readonly Button rewardButton = new();
    private readonly SceneObject rewardPanel;

    private readonly MySkeletonGraphic giftBox = new()
    {
        skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Effects/Skel/GiftBox"),
        startingAnimation = "still1",
        startingLoop = true,
        TakesTouches = false,
    };

    private UnlockedChapterData? reward;
    private Action? chosen;

    public ChapterAvatar(string name, RectTransform place) : base(name, place)
    {
        // Made here because a field initializer cannot refer to another instance field, and this
        // one holds progressText; rewardPanel waits for the same reason.
        progress = new("Progress", At(0, -74, PictureWidth - 30, 50)) { progressText };
        // Added once and reads chosen at the click, so SetAsCurrent can replace the action without
        // adding a second handler.
        playButton.Clicked.Add(() => chosen?.Invoke());
        selectedPanel.Add(playButton);
        selectedPanel.Add(progress);
        rewardPanel = new("Reward", At(0, 64, PictureWidth, PictureHeight))
        {
            new Hitbox(),
            rewardButton,
            new TouchFeel(),
            new SceneObject("Gift", At(0, -120, 0, 0)) { giftBox },
        };
        rewardButton.Clicked.Add(() =>
        {
            // Hides the reward panel, with the button in it, before the gift is given. The panel
            // is turned on only where reward is set.
            SetAsCompleted();
            ChapterReward.Give(reward!);
        });
        Add(border);
        Add(new SceneObject("Window", At(0, 64, PictureWidth, PictureHeight)) { new ClipArea(), chapterAvatar });
        foreach (var part in new SceneObject[] { chapterName, selectedPanel, lockedPanel, completedPanel, rewardPanel }) Add(part);
    }

    /// <summary>The chapter of a character was chosen, by the places of both in the table.</summary>
    public Action<int, int>? PressAction { get; set; }

    public Label NameLabel => chapterName.Label;

    private bool IsActive { set => border.Sprite = Resources.Picture(value ? "kit/booster-on" : "kit/booster"); }

    public void Init(ChapterDataTable? chapterData)
    {
        // Without data the card stays as it was, state included.
        if (chapterData is null) return;
        chapterAvatar.Image.Sprite = Resources.Picture(chapterData.storyImage);
        chapterName.Label.Text = CustomLocalization.Get(chapterData.storyTitleId) ?? "";
        SetAsLocked();
    }

    public void SetAsLocked()
    {
        HideAllPanel();
        lockedPanel.Active = true;
    }

    public void SetAsCompleted()
    {
        HideAllPanel();
        // The chain hands the same true to the tick and to the border.
        IsActive = completedPanel.Item.Active = true;
    }

    /// <param name="progressTasks">How much of it is bought, from 0 to 1.</param>
    /// <param name="characterId">The character's place in the table.</param>
    /// <param name="chapterId">The chapter's place among those of the character.</param>
    public void SetAsCurrent(float progressTasks, int characterId, int chapterId)
    {
        HideAllPanel();
        IsActive = selectedPanel.Active = true;
        progress.Value = progressTasks;
        // Rounded to whole percents while the bar keeps the exact share: 0.374 reads 37%, and
        // 0.996 already reads 100%.
        progressText.Label.Text = $"{MathF.Round(progressTasks, 2) * 100:0}%";
        // Keeps both places for the click; PressAction is looked up only then, so it may be set
        // later.
        chosen = () => PressAction?.Invoke(characterId, chapterId);
    }

    /// <summary>The gift of a finished chapter waits to be opened.</summary>
    public void SetAsRewardAvailable(UnlockedChapterData chapter)
    {
        HideAllPanel();
        reward = chapter;
        rewardPanel.Active = true;
    }

    /// <summary>
    /// One false runs through the whole chain and also puts the plain border back. The stored
    /// reward and chosen action stay.
    /// </summary>
    private void HideAllPanel() => IsActive = lockedPanel.Active = completedPanel.Item.Active = selectedPanel.Active = rewardPanel.Active = false;
}
