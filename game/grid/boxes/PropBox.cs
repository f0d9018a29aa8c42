using Popup;
using Velvet.App;
using Velvet.Assets;
using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>A card about one prop, which stands on a little stage and shows below it what it does.</summary>
public abstract class PropBox : CardPopup
{
    /// <summary>What a description marks.</summary>
    private const string Highlight = "E2346F";

    public required Ribbon titleText { get; init; }
    public required Icon icon { get; init; }
    public required Caption numText { get; init; }
    public required Caption desText { get; init; }
    public required PropDemo Demo { get; init; }

    protected static UserModel? Player => GameManager_N.Instance?.User;

    /// <summary>Shows a prop by its kind and number, as tables name it.</summary>
    protected void Fill(int id, int type, int num)
    {
        var isStartProp = type == (int)SysteItemType.StartProp;
        object prop = isStartProp ? (StartPropType)id : (PropsType)id;
        var picture = AssetUtility.CreateSystemItem((SysteItemType)type, prop);
        icon.Image.Sprite = picture;
        numText.Label.Text = "x" + num;
        var (name, words) = WordsOf(prop);
        titleText.Key = name;
        words = Texts.Of(words);
        desText.Label.Text = words.Replace("[", $"<color=#{Highlight}>", StringComparison.Ordinal).Replace("]", "</color>", StringComparison.Ordinal);
        Demo.Show(prop, picture);
    }

    /// <summary>The card; what leads on stands below.</summary>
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

    /// <summary>Whether taken along or used on the way, one thing has one name.</summary>
    private static (string Name, string Words) WordsOf(object prop) => prop switch
    {
        StartPropType.Stripe => ("startProp.name.Stripe", "startProp.des.Stripe"),
        StartPropType.Square => WordsOf(PropsType.Cross),
        StartPropType.ColorBomb => WordsOf(PropsType.ColorBomb),
        _ => ($"grid.prop.name.{prop}", $"grid.prop.des.{prop}"),
    };

    /// <summary>What every such card is made of.</summary>
    protected sealed class PropBoxParts(Ribbon title)
    {
        public Ribbon Title { get; } = title;
        public Icon Icon { get; } = new("Prop", "grid/prop-spoon", At(0, 40, 400, 400)) { new Swaying { Rise = 10 } };
        public Caption Number { get; } = new("Number", TextLook.WhiteNumber with { Size = 84 }, new RectTransform().Fill(14, 6, 14, 10));
        public Caption Words { get; } =
            new("Text", TextLook.Words with { Size = 50 }, new RectTransform().Fill(370, 20, 30, 20), align: Alignment.MiddleLeft)
            {
                Label = { IsRich = true },
            };
        public PropDemo Demo { get; } = PropDemo.New(Pinned(Alignment.MiddleLeft, 50, 0, 270, 270));
    }
}
