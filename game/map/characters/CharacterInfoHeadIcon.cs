/*
 * Shows one character as a button whose look depends on whether the player knows that character.
 * Display sets the state and has to run before a touch can do anything, since OnClick works from
 * the characterId that it leaves behind. A touch on a known character clears the news mark in the
 * user's model and on the icon, then opens CharacterInfoPanel for that id.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.HomeMap;

/// <summary>A character in the list, with a sign when there is news. A touch opens its card.</summary>
public sealed class CharacterInfoHeadIcon : Part
{
    private readonly PersonPicture head = new("Head", new RectTransform().Fill());
    private readonly Panel frame;
    private readonly Icon hint = new("Hint", "icons/question", Pinned(Alignment.UpperCenter, 0, -40, 110, 110))
    {
        Image = { Color = Palette.Plum.WithA(0.4f) },
    };
    private readonly Caption name = new("Name", TextLook.Words with { Size = 34, Color = Palette.Plum }, Pinned(Alignment.LowerCenter, 0, 12, 180, 50));
    private readonly Badge notiIcon = new("News", Tint.Red, Pinned(Alignment.UpperRight, 12, 12, 56, 56), "!");

    public CharacterInfoHeadIcon(string id, RectTransform place) : base(id, place)
    {
        var card = new PushButton("Card", ButtonLook.Tile("sky"), new RectTransform().Fill()) { Sound = "select" };
        card.Add(frame = new Panel("Frame", "kit/frame-gold", Pinned(Alignment.UpperCenter, 0, -14, 170, 170)) { new Mask(), head });
        card.Add(hint);
        card.Add(name);
        card.Clicked.Add(OnClick);
        Add(card);
        Add(notiIcon);
    }

    /// <summary>Empty while nobody knows who it is.</summary>
    public string characterId { get; private set; } = "";

    private static CharacterInfoUserModel? Known => UserModel.Current?.GetDataModel<CharacterInfoUserModel>();

    public void Display(string cid, bool highLight, bool hide)
    {
        notiIcon.Item.Active = highLight;
        // The empty id is what makes OnClick ignore a hidden character.
        characterId = hide ? "" : cid;
        // Needed for a hidden character too, as the hint takes its picture by screenIndex, so cid
        // must be in the config.
        var character = CharacterInfoConfig.Current.characterInfos[cid];
        (frame.Item.Active, hint.Item.Active) = (!hide, hide);
        hint.Image.Sprite = CharacterHeadIconCollection.Usual.GetHeadIcon(character.screenIndex, hide);
        if (hide) name.Label.Text = "???";
        else name.Key = character.name;
        // A known character without an entry in MapCast leaves the head as it was.
        if (!hide && MapCast.Of(cid) is { } who) head.Show(who, isKnown: true);
    }

    public void OnClick()
    {
        if (characterId.Length == 0) return;
        // Read before the mark is cleared below, because the panel is told whether there was news.
        var hasNews = notiIcon.Item.Active;
        if (Known?.GetCharacterById(characterId) is { } character) character.NewInfoToCheck = false;
        notiIcon.Item.Active = false;
        PopupPanelManager.Show<CharacterInfoPanel>(new CharacterInfoBoxData(characterId, hasNews));
    }
}
