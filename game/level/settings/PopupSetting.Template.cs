/*
 * Builds the window of the settings popup and wires its controls to the handlers of the class.
 * Register hands Build to the popup system; Build makes the popup object first, then hooks up
 * events, then assembles the window from the same controls. What the window shows is not decided
 * here: Show in the other half of the class sets the switches, hides doors without an address and
 * picks between quit and replay. The small helpers below make the rows, doors, arrows and music
 * notes that Build puts together.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Popups;
using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

public sealed partial class PopupSetting
{
    /// <summary>
    /// The width that the rows share: two switch tiles of 412 with a gap of 24 make exactly 848,
    /// and three doors of 266 with two gaps of 24 make 846. A change here needs the tiles and the
    /// grid changed too.
    /// </summary>
    private const float Width = 848;

    /// <summary>From left to right.</summary>
    private static readonly string[] Parade = ["brick5_0", "brick1_0", "brick7_0", "brick4_0", "brick2_0", "brick6_0", "brick3_0"];

    /// <summary>
    /// The runtime calls this once, when the module is loaded, so nothing else has to. It passes
    /// Build on without running it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupSetting, Build);

    private static SceneObject Build()
    {
        // These three are made ahead of the popup because they are needed twice: in Doors, where
        // Show switches them by setting, and in the grid of the window. Their handlers belong to
        // the popup, so they can be added only after it exists.
        var like = Door("Like", "yellow", "icons/thumbs-up", "settings.like");
        var videos = Door("Videos", "lilac", "icons/television", "settings.videos");
        var support = Door("Support", "pink", "icons/love-letter", "settings.support");
        var popup = new PopupSetting
        {
            Card = new(),
            Doors = [("socialPage", like), ("videoChannel", videos), ("supportMail", support)],
            hackObj = new("Developer", new RectTransform()) { new Row { Spacing = 16 } },
            levelField = new("Level", At(0, 0, 200, 96), maxLength: 5),
            Dancers = new() { Notes = new("Notes", At(0, 190, 0, 0)) { NewNotes("FF9CC4", -240), NewNotes("8FE0FF", 20), NewNotes("D3AEFF", 250) } },
            musicButton = new("Music", "popups/notes", "icons/note", "settings.music"),
            sfxButton = new("Sounds", "icons/speaker", "icons/speaker-off", "settings.sound"),
            languageButton = new("Language", ButtonLook.Choice(Tint.Pink), At(0, 0, Width, 136))
            {
                Text = "",
                Inside = { new Icon("Globe", "icons/globe", Pinned(Alignment.MiddleLeft, 34, 2, 88, 88)) { new ReadingSide() }, Arrow(Color.White) },
            },
            Pieces = new("Pieces", ButtonLook.Choice(isChosen: false), At(0, 0, Width, 136))
            {
                Key = "settings.pieces",
                Inside = { new Friend("Star", "brick4_0", Pinned(Alignment.MiddleLeft, 30, 2, 100, 100)) { new ReadingSide() }, Arrow(Palette.Berry) },
            },
            quitButton = new("Quit", ButtonLook.Large(Tint.Red) with { Text = Closing.On(Tint.Red) }, At(0, 0, 380, 116)) { Key = "button.quit" },
            replayButton = new("Replay", ButtonLook.Large(Tint.Red) with { Text = Closing.On(Tint.Red) }, At(0, 0, 380, 116)) { Key = "grid.leave" },
        };
        // The handlers get the new state from the switch. Show sets IsOn on the same tiles without
        // setting off these handlers, so opening the popup does not write the settings back.
        popup.musicButton.Changed.Add(popup.ToggleMusic);
        popup.sfxButton.Changed.Add(popup.ToggleSFX);
        popup.languageButton.Clicked.Add(popup.OpenLanguages);
        like.Clicked.Add(popup.LikeFbButton);
        videos.Clicked.Add(popup.subYoutubeButton);
        support.Clicked.Add(popup.SupportButton);
        popup.quitButton.Clicked.Add(popup.QuitGame);
        popup.replayButton.Clicked.Add(popup.Replay);
        var pieces = popup.Pieces;
        pieces.Clicked.Add(popup.OpenPieces);
        // Four friends of the parade, set from the right edge inwards: -100, -188, -276 and -364.
        // The first 100 units are left to the arrow.
        foreach (var (i, skin) in Parade.Skip(1).Take(4).Index()) pieces.Add(new Friend(skin, skin, Pinned(Alignment.MiddleRight, -100 - 88 * i, 2, 80, 80)) { new ReadingSide() });
        foreach (var line in new[] { popup.languageButton, pieces })
        {
            (line.Label.Align, line.Label.Wraps) = (Alignment.MiddleLeft, false);
            // The label starts at 170, clear of the icon, which ends by 134 at the latest. On the
            // right, the arrow takes up to 84, so 100 is enough; in the row of pieces the friends
            // reach up to 444, hence 460. Another friend there needs a larger inset.
            line.Label.Rect.Fill(left: 170, right: line == pieces ? 460 : 100);
            line.Label.Owner.Add(new ReadingSide());
        }
        // The window is 940 wide, which leaves 92 beside the rows. The popup is itself put inside,
        // next to its controls.
        var window = new PopupWindow("PopupSetting", width: Width + 92, y: -60)
        {
            TitleKey = "settings.title",
            CloseButton = { Clicked = { popup.CloseInternal } },
            Inside =
            {
                popup,
                popup.Card,
                Row("Switches", popup.musicButton, popup.sfxButton),
                popup.languageButton,
                pieces,
                new SceneObject("Doors", new RectTransform())
                {
                    new Grid { CellSize = new(266, 168), Spacing = new(24, 24), Columns = 3, Align = Alignment.UpperCenter },
                    like,
                    videos,
                    support,
                    Door("Save", "sky", "pieces/cloud", "settings.save", popup.SaveProgress),
                    Door("Restore", "green", "icons/shopping-bags", "settings.restore", popup.RestorePurchases),
                    Door("Terms", "cream", "icons/scroll", "settings.terms", PageLink.TermsOfUse),
                },
                popup.hackObj,
                Row("Bottom", popup.quitButton, popup.replayButton),
            },
        };
        FillDeveloperPanel(popup);
        var parade = new SceneObject("Parade", new RectTransform()) { popup.Dancers };
        // Seven friends, 98 apart, stand evenly about the middle: from -294 over 0 to 294. If the
        // parade gets longer or shorter, the start must move by 49 for each friend. At 130 wide
        // they overlap a little.
        foreach (var (i, skin) in Parade.Index()) parade.Add(new Friend(skin, skin, At(-294 + 98 * i, 108, 130, 130)));
        window.Above.Add(popup.Dancers.Notes);
        window.Above.Add(parade);
        return window;
    }

    private static TextLook Closing => TextLook.WhiteNumber with { Size = 66, Lip = 4 };

    /// <summary>Rise while there is music.</summary>
    private static SceneObject NewNotes(string color, float x)
    {
        var notes = ParticleEffect.Build("tune", picture: "effects/note", tint: Color.Hex(color), size: ParticleEffect.OnCanvas);
        notes.Transform.LocalPosition = new(x, 0);
        return notes;
    }

    /// <summary>
    /// Puts the parts side by side in the order given. Quit and replay share a row because Show
    /// leaves just one of them active.
    /// </summary>
    private static SceneObject Row(string name, params ReadOnlySpan<SceneObject> parts)
    {
        var row = new SceneObject(name, new RectTransform()) { new Row { Spacing = 24 } };
        foreach (var part in parts) row.Add(part);
        return row;
    }

    /// <summary>
    /// For doors whose action is known when the window is put together. They are not in Doors, so
    /// Show does not hide them.
    /// </summary>
    private static PushButton Door(string name, [Names<Sprite>("kit/door-")] string color, [Names<Sprite>] string icon, TextKey key, Action open)
    {
        var door = Door(name, color, icon, key);
        door.Clicked.Add(open);
        return door;
    }

    /// <summary>Leads out of the game's own screens.</summary>
    private static PushButton Door(string name, [Names<Sprite>("kit/door-")] string color, [Names<Sprite>] string icon, TextKey key) =>
        new(name, ButtonLook.Door(color), At(0, 0, 266, 168))
        {
            Inside =
            {
                new Icon("Icon", icon, Pinned(Alignment.UpperCenter, 0, -9, 100, 100)),
                new Caption("Name", TextLook.Words with { Color = Palette.Plum }, Pinned(Alignment.LowerCenter, 0, 15, 240, 50)) { Key = key },
            },
        };

    private static Icon Arrow(Color color) => new("Arrow", "kit/glyph-right", Pinned(Alignment.MiddleRight, -34, 2, 50, 50))
    {
        Image = { Color = color },
        Inside = { new ReadingSide { Points = true } },
    };
}
