/*
 * Gathers older board parts as specimens on one page, each with a call that a touch runs. Build
 * adds the object pool first and then lets one method per part assemble it and hand it to
 * Specimens. State that lasts between touches, such as a count, a queue or the next colour, lives
 * in locals that the handlers capture. The sweets and the hammer are inactive templates, of which
 * the pool gives out objects.
 */
using Velvet.BoardCore;
using Velvet.Developer;
using Velvet.Extras;
using Velvet.Extras.Effects;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Parts that the board of jellies had in earlier days. A touch tries what does not move by itself.</summary>
[GalleryPage(PageGroup.Parts, "Older parts", "icons/stopwatch")]
internal static class OlderPartsPage
{
    /// <summary>
    /// BeforeCards is the sorting order that lifts sprites and particles over the cards. Sweets is
    /// the number of pictures in the sheet, and so also the number of colours.
    /// </summary>
    private const int BeforeCards = 5, Sweets = 6;

    public static SceneObject Build(GalleryStage stage)
    {
        // Has to be there before a touch on the sweets or the hammer, whose handlers use
        // ObjectPool.Instance.
        stage.Things.Add(new SceneObject("Pool") { new ObjectPool() });
        var page = new Specimens("Older parts", stage);
        AddGoal(page);
        AddAdvert(page);
        AddOptions(page);
        AddScaling(page);
        AddAppearing(page);
        AddTruck(page);
        AddBox(page);
        AddSweets(page);
        AddRestored(page);
        return page;
    }

    /// <summary>A goal whose number sinks with each touch, until a check mark takes its place.</summary>
    private static void AddGoal(Specimens page)
    {
        var (picture, check) = (new Icon("Picture", "kit/pixel", At(-50, 0, 100, 100)), new Icon("Check", "icons/check", At(54, 0, 80, 80)));
        // Stands on the same spot as the check mark, since one replaces the other.
        var number = new Caption("Number", TextLook.Number, At(54, 0, 120, 100));
        var goal = new GoalItem { m_Sprite = picture.Image, m_Label = number.Label, m_Check = check };
        // The handler lowers this before passing it on, so the first touch shows 1 and the second
        // passes 0.
        var left = 2;
        page.Add("Goal", () => goal.SetLabel(--left, per: false), new SceneObject("Goal", At(0, 0, 240, 110)) { goal, picture, number, check });
        // Called once the goal and its parts are joined. No touch has happened yet, so the count
        // is still 2.
        goal.SetInfo(new() { kind = MissionKind.Donut, count = left }, 0);
    }

    private static void AddAdvert(Specimens page)
    {
        var text = TextLook.Words with { Size = 26 };
        var (icon, choice) = (new Icon("Icon", "board/food-strawberry-cake", At(-90, 10, 80, 80)), new Icon("Choice", "kit/advert", At(112, 66, 34, 34)));
        var (header, body) = (new Caption("Header", text, At(40, 48, 150, 40)), new Caption("Body", text, At(40, 12, 150, 40)));
        var (call, sender) = (new Caption("Call", text, At(40, -40, 150, 40)) { new BoxCollider() }, new Caption("Advertiser", text, At(-90, -52, 110, 36), "Bakery"));
        var board = new SceneObject("Board", new RectTransform().Fill())
        {
            new Image { Sprite = Resources.Picture("kit/row"), TakesTouches = false },
            icon, choice, header, body, call, sender,
        };
        var window = new NativeAdWindow
        {
            Board = board,
            Icon = icon.Image,
            AdChoice = choice.Image,
            Header = header.Label,
            Body = body.Label,
            CallToAction = call.Label,
            Advertiser = sender.Label,
        };
        // Fills the advert once, so that the first touch finds it showing and clears it.
        Fill();
        page.Add("Advert", () =>
        {
            // The board's own Active flag tells which turn it is, so no second flag can disagree
            // with it.
            if (board.Active) window.CleanUP();
            else Fill();
        }, new SceneObject("Window", At(0, 0, 290, 180)) { window, board });

        // Switches the board, the icon and the call back on before writing the texts, so an advert
        // that was cleared shows again in full.
        void Fill()
        {
            board.Active = icon.Item.Active = call.Item.Active = true;
            (header.Label.Text, body.Label.Text) = ("Cupcakes", "Fresh today");
            NativeAdWindow.SetTextToLabelWithCollider(call.Label, "Have one");
        }
    }

    private static void AddOptions(Specimens page)
    {
        var (games, more) = (new Icon("Games", "kit/pixel", At(-70, 0, 110, 110)), new Icon("More", "icons/sparkles", At(-20, 44, 50, 50)));
        var sheet = new Icon("Options", "icons/gear", At(70, 0, 110, 110));
        // Both begin hidden, leaving only the games picture in view until the menu is touched.
        sheet.Item.Active = more.Item.Active = false;
        var option = new optionpopup { option = sheet };
        page.Add("Menu", option.OnClick, new SceneObject("Menu", At(0, 0, 260, 120))
        {
            new MenuManager { gamecenter_btn = games.Image, more_icon = more },
            option, games, more, sheet,
        });
    }

    private static void AddScaling(Specimens page)
    {
        // The cake rests until SCALE_CHK lets it change to the looping clip. That clip grows from
        // 1 to 1.2 at 0.4 seconds and is back at 1 at 0.8, so it repeats without a jump.
        var animator = new Animator
        {
            States = new()
            {
                new AnimatorLayer("Base")
                {
                    new AnimatorState("Rest", new Clip("Rest", 0.1f).Scale("", (0, 1), (0.1f, 1))),
                    new AnimatorState("Scale", new Clip("Scale", 0.8f) { Loops = true }.Scale("", (0, 1), (0.4f, 1.2f), (0.8f, 1))),
                    new AnimatorChange("Rest", "Scale") { When = "SCALE_CHK" },
                },
            },
        };
        var scale = new ScaleAni();
        page.Add("Scales", scale.ScaleAnichk, new SceneObject("Cake", At(0, 0, 140, 140))
        {
            new Image { Sprite = Resources.Picture("board/food-strawberry-cake"), TakesTouches = false },
            animator,
            scale,
        });
    }

    /// <summary>Something that turns each time it comes into view.</summary>
    private static void AddAppearing(Specimens page)
    {
        // No change leads from Rest to Turn; the selecter below names the state instead. The
        // states are built once and serve each new sun.
        var states = new AnimatorStates
        {
            new AnimatorLayer("Base") { new AnimatorState("Rest", new Clip("Rest", 1)), new AnimatorState("Turn", new Clip("Turn", 0.8f).Turn("", (0, 0), (0.8f, 360))) },
        };
        // An empty holder that stays on the page while the sun in it is replaced.
        var home = new SceneObject("Home", At(0, 0, 0, 0));
        page.Add("Appears", Appear, home);
        // Puts the first sun in place before any touch.
        Appear();

        void Appear()
        {
            // A new sun is made each time because the turn belongs to coming into view. On the
            // first call the holder is still empty, hence the check.
            if (home.Transform.ChildCount > 0) World.Destroy(home.Transform.Children[0].Owner);
            home.Add(new SceneObject("Sun", At(0, 0, 140, 140))
            {
                new Image { Sprite = Resources.Picture("icons/sun"), TakesTouches = false },
                new spriteAlpha(),
                new Animator { States = states },
                new WorldMapAnimSelecter { animName = "Turn" },
            });
        }
    }

    private static void AddTruck(Specimens page)
    {
        var truck = CarPortTruck.New("Truck", At(0, 0, 240, 200), 0.42f, 0, showsGrade: false);
        // The truck's own hitbox is switched off, leaving touches to the specimen around it.
        truck.Get<Hitbox>()!.Enabled = false;
        // Works as a ring: the way taken from the front goes to the back after its call, so
        // touches give move, stop, idle and then move again.
        var ways = new Queue<Action>([truck.MoveTruck, truck.StopTruck, truck.IdleTruck]);
        page.Add("Truck", () =>
        {
            var way = ways.Dequeue();
            way();
            ways.Enqueue(way);
        }, truck.Owner);
    }

    private static void AddBox(Specimens page)
    {
        var box = new GoldBox(At(0, 0, 300, 274));
        // Halves the box to 150 by 137 so that it fits among the other specimens.
        box.Rect.LocalScale = new(0.5f, 0.5f, 1);
        page.Add("Gold", box.openAniSetting, box);
    }

    /// <summary>Sweets that take the next colour of one sheet with each touch.</summary>
    private static void AddSweets(Specimens page)
    {
        var system = new ParticleSystem
        {
            Layer = new()
            {
                Picture = "effects/six-sweets",
                Sheet = [Sweets, 1],
                Duration = 0.2f,
                Bursts = [[0, 9]],
                StartsByItself = false,
                Life = [0.6f, 0.9f],
                Size = [0.3f, 0.5f],
                Speed = [1.5f, 3],
                Gravity = 4,
                Order = BeforeCards,
            },
        };
        // The picture count must match the columns of the sheet above, which is why both use
        // Sweets.
        var sweets = new ParticleManager { m_ImageTotalCnt = Sweets, m_ImageBundleCnt = 1 };
        var template = new SceneObject("Sweets") { system, sweets };
        // The template itself stays hidden; only what the pool gives out for it is played.
        template.Active = false;
        var (home, colour) = (new SceneObject("Home") { template }, 0);
        // The colour runs from 0 to 5 and then starts over, so the seventh touch shows the first
        // colour again.
        page.AddThing(
            "Sheet",
            () => ObjectPool.Instance.GetObject<ParticleManager>(template, home.Transform).Play(home.Transform.Position, colour++ % Sweets, 0),
            home,
            Specimens.NewPlaySign());
    }

    /// <summary>A hammer that goes back to its pool after a second, and sparks that are started by a call.</summary>
    private static void AddRestored(Specimens page)
    {
        var sparks = VelvetEngine.ParticleEffect.Build("twinkle", picture: "effects/star", tint: Color.Hex("FFD34D"));
        // Adding, rather than setting, keeps the layers' order among themselves: 0 and 1 become 5
        // and 6.
        foreach (var layer in sparks.GetAllBelow<ParticleSystem>()) layer.SortingOrder += BeforeCards;
        var particles = new ParticleManager();
        sparks.Add(particles);
        var axe = new AxeEffect { axeParticle = particles };
        var hammer = new SceneObject("Hammer")
        {
            new SpriteRenderer { Sprite = Resources.Picture("icons/hammer"), Height = 1.4f, SortingOrder = BeforeCards },
            new EffectRestore(),
        };
        // Hidden for the same reason as the sweets: it is only the pattern for the pool.
        hammer.Active = false;
        var home = new SceneObject("Home") { axe, sparks, hammer };
        page.AddThing("For a second", () =>
        {
            // The place is set at each touch, since an object from the pool may have been used
            // before.
            ObjectPool.Instance.GetObject(hammer, home.Transform).Transform.Position = home.Transform.Position;
            axe.PlayParticle();
        }, home, Specimens.NewPlaySign());
    }
}
