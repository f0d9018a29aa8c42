/*
 * Shows four cards in a column: tables that load with a bar, words and badges, pictures that come
 * and move, and two looks of waiting. Each card is built by its own method and set off by the
 * buttons that Act makes. What must cover the page, the words and the veil of waiting, goes to the
 * stage's front instead of into the column. The badges come from the ObjectPool that Build puts on
 * the stage first.
 */
using Velvet.BoardCore;
using Velvet.Developer;
using Velvet.Extras;
using static VelvetEngine.RectTransform;
using LoadingType = Velvet.Developer.LoadingType;
using Panel = Velvet.Ui.Panel;

namespace Velvet.Desktop.Gallery;

/// <summary>Small parts of the board of jellies that its scenes can be made of.</summary>
[GalleryPage(PageGroup.Popups, "Board parts", "icons/die")]
internal static class BoardPartsPage
{
    private static readonly string[] Stars = ["icons/coin", "icons/gem", "icons/heart", "icons/crown"];

    public static SceneObject Build(GalleryStage stage)
    {
        // The pool is added before the cards are built, as "Next word" reaches it through
        // ObjectPool.Instance.
        stage.Things.Add(new SceneObject("Pool") { new ObjectPool() });
        var words = UI_ThreeMatch.NewWords();
        stage.Front.Add(words);
        // The cards stand at (0, 0) and leave their places to the Column: four of 230 with 30
        // between them take 1010 in height.
        return new("Board parts", new RectTransform().Fill(bottom: 200, top: 220))
        {
            new Column { Spacing = 30 },
            Texts(stage),
            Words(words.Get<Text_Ani>()!),
            Movements(),
            Waiting(stage),
        };
    }

    /// <summary>Loads the tables with a bar of progress; after that, a label shows one of their texts.</summary>
    private static Panel Texts(GalleryStage stage)
    {
        var progress = new ProgressBar("Progress", At(-190, 50, 460, 54), color: "pink");
        var text = new Caption("Text", TextLook.Words with { Size = 44 }, At(-190, -50, 460, 70)) { new FontManager(), new TextLocalization { TextIndex = 2 } };
        // The label stays hidden until a press of the button has found the tables loaded.
        text.Item.Active = false;
        var loader = new TableLoadManager { Progress = progress };
        return new("Tables", "kit/card", At(0, 0, 940, 230))
        {
            loader,
            progress,
            text,
            Act("Load tables", 0, () =>
            {
                loader.Init();
                // No signal of the end is awaited here: half a second after Init the state is
                // looked at once. If isStateEnd is still false then, the label stays hidden, and
                // another press starts the loader and looks again.
                loader.CallLater(() =>
                {
                    text.Item.Active = loader.isStateEnd;
                    text.Item.Get<FontManager>()!.FontSetting();
                    stage.Say($"{TableDataManager.Instance.m_LocalizingData.Count} texts");
                }, 0.5f);
            }),
        };
    }

    private static Panel Words(Text_Ani words)
    {
        var next = 0;
        var picture = new Image();
        var label = new Caption("Log", TextLook.Words with { Size = 34 }, new RectTransform().Fill()) { Label = { Text = "One more line" } };
        var list = new SceneObject("Lines", At(-310, 0, 230, 180)) { new TextList { Label = label.Label, MostParagraphs = 4 }, new AddUITextList(), label };
        // The badge's scale grows from 0 to 0.7, rests at 0.5 between 0.3 and 0.7 of the clip's
        // time, and is back at 0 at 0.8, just when the clip ends.
        var badge = Templates.Build(() => new("Badge", At(-60, 0, 120, 120))
        {
            picture,
            new ClipPlayer { Clips = { new Clip("Pop", 0.8f).Scale("", (0, 0), (0.2f, 0.7f), (0.3f, 0.5f), (0.7f, 0.5f), (0.8f, 0)) } },
            new Anim_Text(),
        });
        var card = new Panel("Words", "kit/card", At(0, 0, 940, 230)) { list };
        card.Add(Act("Next word", 0, () =>
        {
            // The remainder keeps the index within text_spr: with three entries the presses give
            // 0, 1, 2, 0. An empty text_spr would throw.
            words.SetTextAni(next++ % words.text_spr.Count);
            ObjectPool.Instance.GetObject<Anim_Text>(badge, card.Rect).SetSprite("icons/crown");
            // The press passes no text to the list. It is just switched off and on, and the label
            // above holds the words of the line.
            list.Active = false;
            list.Active = true;
        }));
        return card;
    }

    /// <summary>Things that come one after another, and one that moves and returns to its place.</summary>
    private static Panel Movements()
    {
        var control = new ObjectControl();
        var row = new SceneObject("Things", At(-270, 0, 400, 100)) { control };
        for (var i = 0; i < Stars.Length; i++)
        {
            // The centres lie at -130, -38, 54 and 146. A step of 92 for pictures of 84 leaves
            // gaps of 8.
            var thing = new Icon("Thing", Stars[i], At(i * 92 - 130, 0, 84, 84));
            // The thing goes into two lists: the control's own, for the order in which things
            // come, and the row, which holds it in the scene.
            control.m_ListObj.Add(thing);
            row.Add(thing);
        }
        var mover = new KinetorResetter();
        // Neither tween starts by itself, so the ball rests until mover.Play is called. The way up
        // and back takes twice 0.3, as long as the full turn of 0.6.
        var ball = new SceneObject("Ball", At(10, -40, 110, 110))
        {
            new Image { Sprite = Resources.Picture("board/jelly-red") },
            new PresetTween
            {
                StartsByItself = false,
                Make = static ball => Tween.MoveLocalY(ball.Transform, 50, 0.3f).Ease(Ease.OutQuad).Loop(2, backAndForth: true),
            },
            new PresetTween { StartsByItself = false, Make = static ball => Tween.RotateLocal(ball.Transform, 360, 0.6f).FullTurn() },
            mover,
        };
        return new("Movements", "kit/card", At(0, 0, 940, 230))
        {
            row,
            ball,
            Act("Move", 0, () =>
            {
                // Switching the row off and on sets its ObjectControl going again, while the ball
                // beside it is played through its own component.
                row.Active = false;
                row.Active = true;
                mover.Play(withReset: true);
            }),
        };
    }

    private static Panel Waiting(GalleryStage stage)
    {
        var wheel = new Icon("Wheel", "kit/glyph-retry", At(0, 0, 180, 180)) { new IconLoading() };
        var jelly = new Icon("Jelly", "board/jelly-blue", At(0, 0, 220, 220)) { new IconLoading { speed = 120 } };
        var veil = new SceneObject("Veil", new RectTransform().Fill())
        {
            new Image { Sprite = Resources.Picture("kit/pixel"), Color = Color.Hex("2A0A4899") },
            wheel,
            jelly,
        };
        // The component gets the veil as its root and both icons by name, so that a LoadingType is
        // enough to tell it what to show.
        var loading = new Loading { root = veil, loading1 = wheel, loading2 = jelly };
        stage.Front.Add(new SceneObject("Loading", new RectTransform().Fill()) { loading, veil });
        return new("Waiting", "kit/card", At(0, 0, 940, 230))
        {
            Act("Circle", -460, () => Wait(LoadingType.Circle)),
            Act("Turning jelly", 0, () => Wait(LoadingType.Icon)),
        };

        void Wait(LoadingType type)
        {
            loading.SetShow(true, type);
            // Hides with the same type that was shown, 1.2 after the press. The delay runs on the
            // component of the outer object, which is not the veil itself.
            loading.CallLater(() => loading.SetShow(false, type), 1.2f);
        }
    }

    /// <summary>
    /// x is counted from the usual place of a card's button at 270, so -460 puts "Circle" at -190,
    /// to the left of "Turning jelly".
    /// </summary>
    private static PushButton Act(string name, float x, System.Action act) =>
        new(name, ButtonLook.Small(Tint.Purple), At(x + 270, 0, 330, 110)) { Text = name, Clicked = { act } };
}
