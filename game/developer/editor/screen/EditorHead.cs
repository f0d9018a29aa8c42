/*
 * Builds the bar at the top and keeps its words, light and buttons in step with the manager. Build
 * makes the parts once and ties each button to a call on EditorManager or to EditorScreen.Leave.
 * Show, which EditorPart runs when the manager's version changes, then sets the stage's name, the
 * saved state and which of undo, redo and play can be used; play needs an empty list of faults.
 */
using static Velvet.Developer.EditorLook;

namespace Velvet.Developer;

/// <summary>The bar at the top: which stage it is, what is not saved, undo and redo; a new stage, save, play.</summary>
internal sealed class EditorHead : EditorPart
{
    /// <summary>
    /// The round buttons leave 14 above and below their 48, the wide ones 12 around their 52.
    /// </summary>
    public const float Height = 76;

    private readonly Caption place = new("Place", new(IsTitle: true, 24, Color.White), From(310, 12, 210, 52));
    private readonly Plate light = NewPlate("Light", Green, From(590, 31, 14, 14), 2.8f);
    private readonly Caption state = NewWords("State", 20, From(614, 16, 240, 44), color: Color.White);
    private readonly FlatButton undo = NewRound("Undo", "undo", 868), redo = NewRound("Redo", "redo", 926);
    private readonly FlatButton play = new("Play", From(1698, 12, 206, 52), KeyLook.Green, corner: 1) { Icon = "workshop/mark-play" };

    public static SceneObject Build()
    {
        var head = new EditorHead();
        var (home, back, forth) = (NewRound("Home", "home", 18), NewRound("Back", "left", 264), NewRound("Forth", "right", 520));
        var blank = new FlatButton("New", From(1372, 12, 164, 52), KeyLook.Violet, corner: 1) { Icon = "workshop/mark-page" };
        // Icon has to be set before IconColor, whose setter colours the icon that Icon creates.
        var save = new FlatButton("Save", From(1550, 12, 132, 52), KeyLook.Cream, corner: 1) { Icon = "workshop/mark-save", IconColor = Palette.Plum };
        Write(blank, "workshop.editor.new", Color.White);
        Write(save, "workshop.editor.save", Palette.Plum);
        Write(head.play, "workshop.editor.play", Color.White);
        // Has to follow Write: Words creates the caption on its first call and later hands back
        // the same label. Called first, it would fix the left edge at 4 instead of 46, and the
        // word would run under the icon.
        new TextLook(IsTitle: true, 24, Color.White) { Lip = 2 }.On(Tint.Green).Dress(head.play.Words(24, Color.White));
        // Leave is read at the click, so a way out that is set after Build still counts.
        home.Clicked.Add(static () => EditorScreen.Leave());
        back.Clicked.Add(static () => Manager.Turn(-1));
        forth.Clicked.Add(static () => Manager.Turn(1));
        head.undo.Clicked.Add(static () => Manager.Undo());
        head.redo.Clicked.Add(static () => Manager.Redo());
        blank.Clicked.Add(static () => Manager.NewStage());
        save.Clicked.Add(static () => Manager.SaveStage());
        head.play.Clicked.Add(static () => Manager.PlayGame());
        // Anchored to both upper corners with no extra width, so it is as wide as its parent. The
        // lip hangs 5 below its lower edge.
        return new("Head", new RectTransform { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(0.5f, 1), SizeDelta = new(0, Height) })
        {
            new Image { Color = Color.Hex("5C3196") },
            new Gradient { StartColor = Color.Hex("BBA8C8"), EndColor = Color.White },
            head,
            new SceneObject("Lip", new RectTransform { AnchorMin = Vector2.Zero, AnchorMax = new(1, 0), Pivot = new(0.5f, 1), SizeDelta = new(0, 5) })
            {
                new Image { Color = DarkPlum },
            },
            home,
            new Caption("Title", new TextLook(IsTitle: true, 30, Color.White), From(84, 12, 170, 52), align: Alignment.MiddleLeft) { Key = "workshop.card.editor" },
            NewPlate("Stage", DarkPlum, From(262, 12, 306, 52)),
            back, forth, head.place, head.light, head.state, head.undo, head.redo, blank, save, head.play,
        };
    }

    protected override void Show()
    {
        // Set 0 is shown as A, set 2 as C.
        place.Key = ("workshop.editor.place", $"{(char)('A' + EditorManager.m_Set)}", $"{EditorManager.m_Stage}");
        var unsaved = Manager.Unsaved;
        state.Key = unsaved switch { 0 => "workshop.editor.saved", 1 => "workshop.editor.unsaved.one", _ => ("workshop.editor.unsaved", unsaved) };
        light.Image.Color = unsaved == 0 ? Green : Color.Hex("FFC23A");
        // Comes after the lines above to overrule them: a cut belt shows red whatever the number
        // of unsaved changes.
        if (Manager.Cut is not null) (state.Key, light.Image.Color) = ("workshop.editor.beltUnsaved", Red);
        (undo.CanBeUsed, redo.CanBeUsed, play.CanBeUsed) = (Manager.CanUndo, Manager.CanRedo, Manager.Faults.Count == 0);
    }

    private static FlatButton NewRound(string name, [Names<Sprite>("workshop/mark-")] string mark, float x) =>
        new(name, From(x, 14, 48, 48), KeyLook.Violet, corner: 1) { Icon = "workshop/mark-" + mark };

    private static void Write(FlatButton button, TextKey key, Color color)
    {
        // Needs the icon to be there already. On a button 52 high it spans 15.6 to 46.8 from the
        // left, which is why the words start at 46.
        button.PutIconLeft();
        button.Words(22, color, left: 46).Show(key);
    }
}
