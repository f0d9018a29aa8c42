/*
 * Asks for a typed word before one saved game replaces the other. The chooser notes its choice and
 * then passes itself in as the popup's data, so the level shown here belongs to that choice.
 * Typing opens the OK button, and OK hands control back to the chooser, which carries the choice
 * out.
 */
using System.Runtime.CompilerServices;

namespace Velvet.Services;

/// <summary>One of two saved games will be gone: the player types that this is meant.</summary>
public sealed class UserSyncConfirmBox : PopupPanel
{
    public const string ConfirmKey = "OK";

    private UserSyncChooseBox? userSyncChooseBox;

    public required Button okButton { get; init; }

    /// <summary>Says at which level the player goes on.</summary>
    public required Label levelNum { get; init; }
    public required InputField input { get; init; }

    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<UserSyncConfirmBox>("Popup/UserSyncConfirmBox", PopupPanelType.UserSyncConfirmBox, Build);

    public void OnValueChanged(string text)
    {
        var upper = text.ToUpperInvariant();
        // Typing "ok" puts "OK" into the field. Should that write raise the change event again,
        // the texts are equal by then and it ends there.
        if (input.Text != upper) input.Text = upper;
        okButton.CanBeUsed = upper == ConfirmKey;
    }

    public void OnOK()
    {
        // Checks the field itself, so the choice never rests on the button's state alone.
        if (input.Text != ConfirmKey) return;
        userSyncChooseBox?.ConfirmChoose();
        Close(PopupPanelCloseType.OK);
    }

    /// <summary>
    /// The chooser is not told, so nothing is stored or loaded.
    /// </summary>
    public void OnCancel() => Close();

    protected override void OnEscape()
    {
        if (!IsShowingOrHiding()) OnCancel();
    }

    protected override void OnCreate()
    {
        // The change handler runs only once something is typed, so the button has to start out
        // locked.
        okButton.CanBeUsed = false;
        base.OnCreate();
    }

    protected override void OnShowEffectStart()
    {
        // Must come before the level is read, and the data must be the chooser itself.
        userSyncChooseBox = (UserSyncChooseBox)Info.data!;
        levelNum.Show(("sync.confirm", userSyncChooseBox.SyncConfirmLevel()));
        base.OnShowEffectStart();
    }

    private static SceneObject Build()
    {
        // The field takes no more characters than the word has, which is two for "OK".
        var field = new TextField("Answer", new RectTransform { Size = new(420, 110) }, maxLength: ConfirmKey.Length);
        var text = TextLook.Heading.NewLabel();
        var ok = new PushButton("OK", ButtonLook.Small(Tint.Green), new RectTransform { Size = new(320, 112) }) { Key = "button.ok" };
        var box = new UserSyncConfirmBox { okButton = ok.Button, levelNum = text, input = field.Field };
        field.Field.Changed.Add(box.OnValueChanged);
        ok.Clicked.Add(box.OnOK);
        var window = new PopupWindow("UserSyncConfirmBox", width: 860)
        {
            TitleKey = "sync.title",
            Inside = { box, new SceneObject("Text", new RectTransform()) { text }, field, ok },
        };
        window.CloseButton.Clicked.Add(box.OnCancel);
        return window;
    }
}
