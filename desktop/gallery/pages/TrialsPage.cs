/*
 * Lays out small test components as specimens, each with an object to hang on and, where it needs
 * one, an action that sets it off. Most specimens have a method of their own that builds the
 * object, connects the component and hands both to the page. Listens hears everything that is
 * written into the log and gives it to the stage's Say, so that components which only write logs
 * can be followed on the page.
 */
using Velvet.Developer;
using Velvet.Extras;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>What developers hang on an object to try something. What it writes into the log stands in the line below.</summary>
[GalleryPage(PageGroup.Outside, "Trials", "icons/light-bulb")]
internal static class TrialsPage
{
    public static SceneObject Build(GalleryStage stage)
    {
        var page = new Specimens("Trials", stage) { new Listens { Say = stage.Say } };
        AddButton(page, stage);
        page.AddThing("Touched thing", null, new SceneObject("Fox")
        {
            new SpriteRenderer { Sprite = Resources.Picture("icons/fox"), Height = 1.5f, SortingOrder = 3 },
            new BoxCollider { Size = new(1.5f, 1.5f) },
            new TestMouseEvent(),
        });
        page.Add("Pressed at once", null, new SceneObject("Target", At(0, 0, 150, 150))
        {
            new Image { Sprite = Resources.Picture("icons/target") },
            new PointerDownTrigger { OnPointerDownAction = () => stage.Say("Pressed") },
        });
        AddApart(page);
        AddFloor(page);
        AddLife(page);
        // Each press adds another object with a new component, so the test runs from its beginning
        // every time.
        page.Add("Swaps in the log", () => page.Add(new SceneObject("Swaps") { new TestSerializable() }), new Icon("Icon", "icons/scroll", At(0, 0, 150, 150)));
        AddRate(page);
        AddShape(page);
        AddBlur(page);
        AddSkeleton(page);
        AddIce(page);
        return page;
    }

    private static void AddButton(Specimens page, GalleryStage stage)
    {
        var button = new TestButton { onClick = { () => stage.Say("Clicked") } };
        var face = new SceneObject("Face", At(0, 0, 170, 120)) { new Image { Sprite = Resources.Picture("kit/choice") }, button, new Icon("Key", "icons/key", At(0, 0, 90, 90)) };
        // The look needs the transform of the face, and the face is built with the button in it,
        // so the two can only be connected afterwards.
        button.Looks.Add(new SinkLook { Target = (RectTransform)face.Transform });
        page.Add("Button with a key", null, face);
    }

    /// <summary>Things that are pushed apart, and come back.</summary>
    private static void AddApart(Specimens page)
    {
        var group = new SceneObject("Group", At(0, 0, 0, 0));
        // Whole-number division makes two rows of two: x is -40 or 40 and y is -35 or 35. Heart 3,
        // for example, gets 1 × 80 - 40 = 40 and 1 × 70 - 35 = 35.
        for (var i = 0; i < 4; i++) group.Add(new Icon($"Heart {i}", "icons/heart", At(i % 2 * 80 - 40, i / 2 * 70 - 35, 60, 60)));
        var window = new UtilityWindow { item = group };
        group.Add(window);
        page.Add("Pushed apart", () =>
        {
            // The places are copied into an array before Execute moves the hearts. A query left
            // open would be read only afterwards and give the places they were pushed to.
            Vector3[] places = [.. group.Transform.Children.Select(static heart => heart.LocalPosition)];
            window.Execute();
            // The half second of delay leaves the hearts apart long enough to be seen. Children
            // and places have the same order, so i finds each heart's own place.
            foreach (var (i, heart) in group.Transform.Children.Index()) Tween.MoveLocal(heart, places[i], 0.3f).Delay(0.5f);
        }, group);
    }

    private static void AddFloor(Specimens page)
    {
        var block = new SpriteRenderer { Sprite = Resources.Picture("board/floor-a"), Color = Palette.Mauve, SortingOrder = 3 };
        // The floor is given the same renderer that stands in the scene as "Block", so the two
        // must stay one object.
        var floor = new testFloorAnim { FloorBlock = block, RowNum = 4, LineNum = 4 };
        page.AddThing("Floor, keys A and B", floor.Lay, new SceneObject("Floor", new Transform { LocalPosition = new(-0.46f, -0.5f), LocalScale = new(0.3f, 0.3f, 1) })
        {
            new SceneObject("Block") { block },
            floor,
        });
    }

    private static void AddLife(Specimens page)
    {
        var thing = new Icon("Cat", "icons/cat", At(0, 0, 150, 150)) { new LifeCycleTest() };
        // Every press turns the object off or on again, which takes the component through both
        // changes.
        page.Add("Its life in the log", () => thing.Item.Active = !thing.Item.Active, thing);
    }

    private static void AddRate(Specimens page)
    {
        var number = new Caption("Rate", TextLook.Number with { Size = 90 }, At(0, 0, 200, 120));
        number.Add(new FpsTool { disPlayLabel = number.Label });
        number.Add(new FameTarge());
        page.Add("Pictures a second", null, number);
    }

    /// <summary>The frame changes, the card in it keeps its shape.</summary>
    private static void AddShape(Specimens page)
    {
        // Kept in a variable because the tween below resizes this very rectangle.
        var frame = At(0, 0, 250, 80);
        page.Add("Keeps its shape", null, new SceneObject("Frame", frame)
        {
            new Image { Sprite = Resources.Picture("kit/row"), TakesTouches = false },
            new SceneObject("Card", At(0, 0, 10, 10)) { new Image { Sprite = Resources.Picture("kit/choice-on"), TakesTouches = false }, new KeepAspect { Aspect = 1.5f } },
        });
        // The frame goes from 250 × 80 through 175 × 125 to 100 × 170 and back. Its ratio falls
        // from about 3.1 to 0.6 and so passes the card's 1.5, which shows the fitting in a broad
        // and in a slender frame. The tween is tied to the page's transform.
        Tween.Run(2, share => frame.Size = new(250 - 150 * share, 80 + 90 * share)).On(page.Item.Transform).Loop(backAndForth: true);
    }

    private static void AddBlur(Specimens page)
    {
        // The source has to be painted before ApplyBlur is called, as the blur is made from it.
        DecorBlurImageManager.GetSourceTexture().Paint(Resources.Picture("backgrounds/hills").Texture, Material.Sprite);
        var blurred = DecorBlurImageManager.ApplyBlur(new("decor", "blur"));
        page.Add("Blurred", null, new SceneObject("Picture", At(0, 0, 110, 180))
        {
            new Image { Sprite = new("Blurred", blurred, new(0, 0, blurred.Width, blurred.Height)), TakesTouches = false },
        });
    }

    /// <summary>Buttons for each skin and animation of a skeleton of the interface.</summary>
    private static void AddSkeleton(Specimens page)
    {
        var figure = new MySkeletonGraphic { skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Map/Life/click-ring"), TakesTouches = false };
        var home = new SceneObject("Ring", At(0, 0, 0, 0)) { figure };
        var test = new SkeletonGraphicTest { dis = 60, top = 1590, width = 160, height = 46 };
        home.Add(test);
        // The test starts switched off, and the press on the specimen switches it on and off.
        test.Enabled = false;
        page.Add("Skeleton", () => test.Enabled = !test.Enabled, home);
    }

    private static void AddIce(Specimens page)
    {
        var ice = new SceneObject("Ice", new Transform { LocalScale = new(1.1f, 1.1f, 1) })
        {
            new MySkeletonAnimation { skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Level/Additions/SkelAddition"), initialSkinName = "IceLayer_1" },
        };
        // Test and ice refer to each other: the test gets the finished ice, and only then is it
        // added to it.
        var test = new TestUIButton { obj = ice };
        ice.Add(test);
        page.AddThing("Ice that breaks", test.OnClick, ice);
    }

    private sealed class Listens : Component
    {
        public required Action<string> Say { get; init; }

        /// <summary>
        /// The log's event is static and would keep this component and its page alive, so
        /// OnDestroyed has to take the same method off again.
        /// </summary>
        protected override void OnCreate() => Log.Written += Hear;
        protected override void OnDestroyed() => Log.Written -= Hear;

        /// <summary>The gallery writes down what it says.</summary>
        private void Hear(string message, string stack, LogKind kind)
        {
            // What Say shows is itself logged with "Gallery" in front. Passing that on would call
            // Say again, which would log again, without end.
            if (!message.StartsWith("Gallery", StringComparison.Ordinal)) Say(message);
        }
    }
}
