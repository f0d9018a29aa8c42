/*
 * Shows one quest of the day as a row and passes presses on its buttons to the callbacks of its
 * owner. The constructor builds all parts once; SetupWithQuest then fills them and can be called
 * again for another quest or slot. The row is in one of three states, open, done or taken, and
 * each state switches the backgrounds, buttons and tick together. OnQuestClaimed sets the taken
 * state, either during setup or when the owner reports a claim.
 */
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

/// <summary>The row of one quest: what it gives, how far it is, and a button to claim it or to get another one.</summary>
public sealed class QuestUIView : Part
{
    /// <summary>
    /// These backgrounds all fill the row, so just one of the three may be active at a time.
    /// </summary>
    private readonly Panel open = new("Open", "kit/row", new RectTransform().Fill()), done = new("Done", "kit/tile-yellow", new RectTransform().Fill());
    private readonly Panel taken = new("Taken", "kit/door-green", new RectTransform().Fill());
    private readonly ProgressBar progressBar = new("Progress", At(-50, -26, 450, 50));
    private readonly Caption descriptionText, progressText, rewardText;

    /// <summary>What is paler once the reward has been taken.</summary>
    private readonly FadeGroup contents = new();
    private readonly PushButton claimButton, changeButton;
    private readonly Tick tick = new("Tick", Pinned(Alignment.MiddleRight, -90, 0, 84, 84));

    public QuestUIView(string name, RectTransform place) : base(name, place)
    {
        descriptionText = new("Quest", TextLook.Words with { Size = 40 }, At(-50, 32, 450, 60), align: Alignment.MiddleLeft);
        progressText = new("Count", TextLook.OnBar, new RectTransform().Fill());
        rewardText = new("Gems", TextLook.OnBar with { Size = 44 }, Pinned(Alignment.LowerCenter, 0, 0, 110, 50));
        claimButton = new("Claim", ButtonLook.Small(Tint.Green), Pinned(Alignment.MiddleRight, -24, 2, 226, 108)) { Key = "button.collect" };
        changeButton = new("Change", ButtonLook.Small(Tint.Purple), Pinned(Alignment.MiddleRight, -28, 2, 124, 108))
        {
            Icon = "kit/glyph-change",
            ComesLast = true,
            Inside = { new Icon("Advert", "kit/advert", Pinned(Alignment.UpperRight, 20, 22, 58, 58)) },
        };
        gemIcon = new Icon("Gem", "icons/gem", At(0, 10, 92, 92));
        progressBar.Add(progressText);
        foreach (var part in new SceneObject[] { open, done, taken }) Add(part);
        Add(new SceneObject("Contents", new RectTransform().Fill())
        {
            contents,
            new Panel("Reward", "kit/tile-lilac", Pinned(Alignment.MiddleLeft, 20, 2, 122, 118)) { gemIcon, rewardText },
            descriptionText,
        });
        // These are added to the row itself and not to "Contents", so the fading of a claimed row
        // does not reach them.
        foreach (var part in new SceneObject[] { progressBar, claimButton, changeButton, tick }) Add(part);
    }

    /// <summary>Its gems fly from here.</summary>
    public SceneObject gemIcon { get; }

    /// <summary>The slot that it shows.</summary>
    public int index { get; private set; }

    public void SetupWithQuest(Quest quest, int slot, Action<int> claim, Action<int> refresh)
    {
        index = slot;
        // A quest that does not count towards a number comes back as an empty text with 0 and 0.
        var (text, count, target) = QuestUtility.GetQuestDescription(quest);
        descriptionText.Label.Text = text;
        progressText.Label.Text = $"{count}/{target}";
        rewardText.Label.Text = $"x{quest.GetConfig()?.rewardGemCount}";
        // The cast keeps the fraction: 2 of 4 gives 0.5, where whole numbers would give 0. A
        // target of 0 shows an empty bar instead of dividing by zero.
        progressBar.Value = target > 0 ? (float)count / target : 0;
        progressBar.Fill.SpriteName = quest.IsCompleted() ? "progress-fill-green" : "progress-fill";
        // A row that showed a claimed quest before is still at 0.6, so it is set back here.
        contents.Alpha = 1;
        (claimButton.Item.Active, changeButton.Item.Active, tick.Item.Active) = (quest.IsCompleted(), !quest.IsCompleted(), false);
        (open.Item.Active, done.Item.Active, taken.Item.Active) = (!quest.IsCompleted(), quest.IsCompleted(), false);
        SetListener(claimButton, claim);
        SetListener(changeButton, refresh);
        // This has to come last, because a claimed quest is also completed and the lines above
        // have just shown its claim button.
        if (quest.Claimed()) OnQuestClaimed();
    }

    public void OnQuestClaimed()
    {
        (claimButton.Item.Active, changeButton.Item.Active, tick.Item.Active) = (false, false, true);
        (open.Item.Active, done.Item.Active, taken.Item.Active) = (false, false, true);
        contents.Alpha = 0.6f;
    }

    /// <summary>The tick lands on the row.</summary>
    public void Stamp() => PopupAnimationUtility.AnimateScale(tick.Rect, Ease.OutBack, 2, 1, 0.3f);

    private void SetListener(PushButton button, Action<int> action)
    {
        // Without this, a row set up twice would run the old action as well as the new one.
        button.Clicked.RemoveAll();
        // The slot is read at the time of the press, so the action gets the slot that the row
        // shows then.
        button.Clicked.Add(() => action(index));
    }
}
