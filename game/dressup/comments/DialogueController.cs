using Dressup;

namespace Decor;

/// <summary>Lets the character say several lines at home, and makes room for them.</summary>
public sealed class DialogueController : Component
{
    /// <summary>Empty when nobody has anything to say.</summary>
    private readonly List<string> currentDialogueList = [];
    private int currentDialogueIndex;

    [Fresh] public Action? StartEvent, FinishEvent;

    /// <summary>Called whenever all has been said.</summary>
    public Handlers Finished { get; } = new();

    public required DialogueView view { get; init; }

    /// <summary>Somebody says a line that has nothing to do with a purchase.</summary>
    public void Say(Dialogue line)
    {
        view.Guest = line.size is DialogueSide.Left ? line.speakerData : null;
        ShowDialogues([line.GetContent()], 0);
    }

    public void ShowDialogues(IReadOnlyList<string> dialogues, float delayTime)
    {
        currentDialogueList.Clear();
        currentDialogueList.AddRange(dialogues);
        currentDialogueIndex = 0;
        if (dialogues.Count == 0)
        {
            DialogueFinish();
            return;
        }
        StartEvent?.Invoke();
        EventDispatcher<UITransitionEventId>.Instance.NotifyEvent(UITransitionEventId.ShowDialog);
        ExecuteUtility.ExecuteAfterSeconds(this, delayTime, () =>
        {
            if (currentDialogueList.Count > 0) ShowNextDialogue();
        });
    }

    public void ShowNextDialogue()
    {
        if (currentDialogueIndex >= currentDialogueList.Count)
        {
            DialogueFinish();
            return;
        }
        view.Owner.Active = true;
        view.ShowDialogue(currentDialogueList[currentDialogueIndex], isFirstDialog: currentDialogueIndex == 0);
        currentDialogueIndex++;
    }

    public void DialogueFinish()
    {
        currentDialogueList.Clear();
        view.Finish();
        view.Guest = null;
        EventDispatcher<UITransitionEventId>.Instance.NotifyEvent(UITransitionEventId.HideDialog);
        FinishEvent?.Invoke();
        Finished.Call();
    }

    public bool IsShowingDialogue() => view.Owner.ActiveInScene || currentDialogueList.Count > 0;

    /// <summary>Adds lines to those that are being said.</summary>
    public void CombineCurrentWithDialogs(IReadOnlyList<string> dialogues)
    {
        if (currentDialogueList.Count > 0) currentDialogueList.AddRange(dialogues);
    }

    protected override void OnCreate() => (view.OnDialogueCloseAction, view.OnSkipAction) = (ShowNextDialogue, DialogueFinish);
}
