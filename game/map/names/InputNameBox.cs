using System.Globalization;

namespace Velvet.HomeMap;

/// <summary>Asks the player for a name: of the cat, the boat, or his own.</summary>
public sealed partial class InputNameBox : PopupPanel
{
    public const string ShownEvent = "InputNamePanelShowed";
    public const int LongestName = 12;

    private const float SlideTime = 0.3f;

    private string objName = "";
    private Tween slide;

    public required RectTransform inputContent { get; init; }
    public required PushButton closeButton { get; init; }
    public required Label titleText { get; init; }
    public required Label Hint { get; init; }
    public required InputField input { get; init; }

    private static UserModel? User => UserModel.Current;

    /// <summary>A name as it can be shown: cut to its greatest length, and without signs that a text would take for tags. Empty when nothing is left.</summary>
    public static string Clean(string name)
    {
        var kept = string.Concat(name.Where(static letter => !char.IsControl(letter) && letter is not ('<' or '>'))).Trim();
        return new StringInfo(kept).LengthInTextElements > LongestName ? new StringInfo(kept).SubstringByTextElements(0, LongestName).Trim() : kept;
    }

    public void Show([NamesText("objName.title.")] string name)
    {
        objName = name;
        titleText.Show("objName.title." + name);
        Hint.Show("objName.text." + name);
        var isNamed = User?.HasObjectName(name) == true;
        closeButton.Item.Active = isNamed;
        input.Text = isNamed ? User!.GetObjectName(name) : "";
        EventManager.ExecuteEvent(ShownEvent);
    }

    /// <summary>Takes the name. An empty one is none.</summary>
    public void OnClick()
    {
        if (IsShowingOrHiding() || Clean(input.Text) is not { Length: > 0 } name || User is not { } user) return;
        user.SetObjectName(objName, name);
        UserFile.Write(user);
        Hide();
    }

    public void OnClose()
    {
        if (!IsShowingOrHiding()) Hide();
    }

    /// <summary>What has no name yet keeps its usual one.</summary>
    protected override void OnEscape() => OnClose();

    protected override void OnShowEffectStart()
    {
        if (Info.data is string name) Show(name);
        inputContent.AnchoredPosition = new(0, -300);
        slide = Tween.MoveAnchored(inputContent, Vector2.Zero, SlideTime).Ease(Ease.OutBack);
        base.OnShowEffectStart();
    }

    protected override void OnShowEffectDone()
    {
        base.OnShowEffectDone();
        input.Focus();
        input.MarkAll();
    }

    /// <summary>The keys go to the name, whatever was touched in between.</summary>
    protected override void OnFrame()
    {
        if (!IsShowingOrHiding() && !input.IsFocused) input.Focus();
    }

    protected override void OnHideEffectStart()
    {
        slide.Kill();
        base.OnHideEffectStart();
    }

    private void Hide() => Close(PopupPanelCloseType.OK);
}
