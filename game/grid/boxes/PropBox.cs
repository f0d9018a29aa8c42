using Match3;
using Popup;
using Velvet.Assets;
using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>A card about one prop, which stands on a little stage and shows below it what it does.</summary>
public abstract class PropBox : CardPopup
{
    /// <summary>The colour of what a description marks.</summary>
    private const string Highlight = "E2346F";

    public required PropBoxParts Parts { get; init; }
    public Ribbon titleText => Parts.Title;
    public Icon icon => Parts.Icon;
    public Caption numText => Parts.Number;
    public Caption desText => Parts.Words;

    protected static UserModel? Player => UserModel.Current;

    /// <summary>Shows a prop by its kind and number, as tables name it.</summary>
    protected void Fill(int id, int type, int num)
    {
        var isStartProp = type == (int)SysteItemType.StartProp;
        object prop = isStartProp ? (StartPropType)id : (PropsType)id;
        var picture = AssetUtility.CreateSystemItem((SysteItemType)type, prop);
        icon.Image.Sprite = picture;
        numText.Label.Text = StringUtil.FormatXNum(num);
        titleText.Label.Text = new SystemAwardItem((SysteItemType)type, prop, num).Name;
        desText.Label.Text = TutorialView.Coloured(prop is StartPropType.Stripe ? "startProp.des.Stripe" : $"grid.prop.des.{prop}", '[', ']', Highlight);
        Parts.Demo.Show(prop, picture);
    }

    /// <summary>Builds the card, with the parts that its kind adds, such as a button to buy.</summary>
    protected static SceneObject Build(string name, Func<PropBoxParts, PropBox> make, params SceneObject[] below)
    {
        var window = new PopupWindow(name, At(0, 10, 960, 1240));
        var parts = new PropBoxParts(window.Ribbon);
        var box = make(parts);
        window.CloseButton.Clicked.Add(box.OnClose);
        window.Add(box);
        window.Add(box.Card);
        window.Add(new SceneObject("Stage", Pinned(Alignment.UpperCenter, 0, -90, 872, 560))
        {
            new Image { Sprite = Resources.Picture("stage/little"), TakesTouches = false },
            parts.Icon,
            new Panel("Amount", "kit/badge-green", Pinned(Alignment.LowerRight, -30, 34, 164, 116)) { parts.Number },
        });
        window.Add(new Panel("Words", "kit/tray-pale", Pinned(Alignment.UpperCenter, 0, -680, 872, 316)) { parts.Demo.Owner, parts.Words });
        foreach (var part in below) window.Add(part);
        return window;
    }

    public void OnClose() => CloseInternal();
}
