/*
 * Shows the stars counted in starNum and pays them out. MergeData or a loaded save sets that
 * number, Show opens the panel only if it is at least 1, and both the OK button and escape lead to
 * ConfirmUpdate. TakeStars then books the award and sets the number to 0, so a second call gives
 * nothing.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.HomeMap;

/// <summary>The panel that gives the stars back.</summary>
public sealed partial class TaskUpdateShow : PopupPanel
{
    public required PushButton btn_ok { get; init; }
    public required FlyProp go_star { get; init; }
    public required Label text_starNum { get; init; }

    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<TaskUpdateShow>("Popup/TaskUpdateUI", PopupPanelType.TaskUpdateUI, Build);

    /// <summary>Opens when stars are owed, and tells whether it did.</summary>
    public static bool Show()
    {
        if (starNum < 1) return false;
        PopupPanelManager.Show<TaskUpdateShow>();
        return true;
    }

    /// <summary>Gives the stars that are owed, once, and lets them fly to their counter.</summary>
    public void ConfirmUpdate()
    {
        // Locked before anything else, so that a second press cannot start the payment again while
        // the panel closes.
        btn_ok.CanBeUsed = false;
        if (UserModel.Current is not { } user || starNum < 1) return;
        TakeStars(user);
        go_star.Fly();
        Close();
    }

    /// <summary>Stars and debt change in one save.</summary>
    public static void TakeStars(UserModel user)
    {
        if (starNum < 1) return;
        // The award reads starNum, so it has to come before the reset, and the save has to follow
        // both. Saving between them would keep the stars and the debt together.
        user.GetAward(new SystemAwardItem(SysteItemType.Star, 0, starNum), TrackGotSource.TaskUpdate);
        starNum = 0;
        UserFile.Write(user);
    }

    protected override void OnEscape() => ConfirmUpdate();

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        text_starNum.Text = StringUtil.FormatXNum(starNum);
        // The flying star gets its amount now, because TakeStars has already set starNum to 0 when
        // Fly is called.
        go_star.item = new(SysteItemType.Star, 0, starNum);
        go_star.targetScale = new(2, 2);
    }

    private static SceneObject Build()
    {
        var star = new FlyProp();
        var number = new Caption("Number", TextLook.Number with { Size = 96 }, At(110, 0, 220, 120));
        var ok = new PushButton("OK", ButtonLook.Small(Tint.Green), At(0, 0, 360, 112)) { Key = "button.ok" };
        // The box takes parts that are also placed in the window below, so the number and star it
        // changes are the ones on screen.
        var box = new TaskUpdateShow { btn_ok = ok, go_star = star, text_starNum = number.Label };
        ok.Clicked.Add(box.ConfirmUpdate);
        return new PopupWindow("TaskUpdateUI", width: 860)
        {
            TitleKey = "map.refund.title",
            Inside =
            {
                box,
                new Caption("Text", TextLook.Heading, new()) { Key = "map.refund.text" },
                new SceneObject("Stars", new RectTransform { Size = new(600, 190) }) { new Icon("Star", "icons/star", At(-90, 0, 180, 180)) { star }, number },
                new SceneObject("Bottom", new RectTransform()) { new Row(), ok },
            },
        };
    }
}
