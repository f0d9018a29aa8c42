using Popup;
using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Dressup;

/// <summary>What can be bought for her next, and how far the chapter is.</summary>
public sealed partial class PopupTaskDressup : CardPopup
{
    private const float Interval = 0.075f, Gap = 36;

    public required Ribbon title { get; init; }
    public required ProgressBar progressSlider { get; init; }
    public required Label progressText { get; init; }
    public required Portrait picture { get; init; }
    public required SceneObject taskHolder { get; init; }

    /// <summary>Seen when nothing on the list can be paid for.</summary>
    public required PushButton PlayButton { get; init; }

    /// <summary>The card, as high as its tasks.</summary>
    public required RectTransform Window { get; init; }

    /// <summary>Where the chapter plays, behind her.</summary>
    public required SoftPicture place { get; init; }
    public required CurrencyBar Currencies { get; init; }

    /// <summary>The first thing on the list, once it is there.</summary>
    [Fresh] public TaskDressup? FirstTask { get; private set; }

    /// <summary>Leads to the show when there is nothing left to buy.</summary>
    [Fresh] public PushButton? FinishButton { get; private set; }

    /// <summary>Only the first touch of a showing counts.</summary>
    public bool CanClick { get; private set; }

    /// <summary>Called with the touched button and what it buys.</summary>
    [Fresh] public Action<Transform, TaskView>? OnTaskSelectEvent;

    public override void Show()
    {
        base.Show();
        CanClick = true;
        // Whoever comes back from the shop may have coins now.
        PlayButton.Item.Active = DressupController.Instance is { IsAllItemUnlock: false } && DressupController.PayableCount == 0;
    }

    /// <param name="titleString">The chapter's name.</param>
    /// <param name="progressTasks">How much of it is bought, from 0 to 1.</param>
    /// <param name="data">What is offered.</param>
    /// <param name="room">Where the chapter plays.</param>
    /// <param name="lookOf">What she wears with something of it, or now.</param>
    public void InitTask(string titleString, float progressTasks, IReadOnlyList<TaskView> data, Sprite room, Func<TaskView?, IReadOnlyList<string>> lookOf)
    {
        title.Label.Text = titleString;
        progressSlider.Value = progressTasks;
        progressText.Text = $"{Math.Round(progressTasks, 2, MidpointRounding.ToEven) * 100:0}%";
        place.Show(room, height: 0.6f, zoom: 1.35f);
        picture.Show(lookOf(null), Face);
        Window.Height = EmptyHeight + Math.Max(1, data.Count) * (TaskDressup.Height + Gap);
        for (var i = 0; i < data.Count; i++)
        {
            var task = data[i];
            ExecuteUtility.ExecuteAfterSeconds(this, i * Interval, () => Add(new(task, lookOf(task), OnTaskSelection)));
        }
        if (data.Count > 0) return;
        if (PlayerData.current?.dressupData.AwaitsShow is true)
            taskHolder.Add(FinishButton = new("Finish", ButtonLook.Large(Tint.Green), At(0, 0, 620, 190))
            {
                Key = "tasks.finish",
                Clicked = { DressupController.CompletedDressup },
            });
        else taskHolder.Add(new Caption("End of stories", TextLook.Heading, At(0, 0, 800, 200)) { Key = "tasks.endOfStories" });
    }

    private void Add(TaskDressup task)
    {
        taskHolder.Add(task);
        FirstTask ??= task;
    }

    private void OnTaskSelection(Transform targetTransform, TaskView item)
    {
        if (!CanClick) return;
        CanClick = false;
        OnTaskSelectEvent?.Invoke(targetTransform, item);
    }
}
