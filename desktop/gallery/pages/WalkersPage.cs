/*
 * Puts fifteen figures on the ground in rows of four and gives the page buttons for their
 * movements, for a closer view and for the heroine's clothes. Each Walker loads a front and a back
 * drawing in its first frame, and from then on works out its place from the clock alone, without
 * adding up steps. The buttons reach the walkers through Do and Zoom, and reach the clothes
 * through the WalkingHeroine components below the ground. Do needs the drawings, so it can be
 * called only after the first frame.
 */
using Velvet.Desktop.Staging;
using Velvet.HomeMap;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Everybody who lives on the home map. Whoever walks or runs goes round in a square and so shows both drawings, also mirrored.</summary>
[GalleryPage(PageGroup.Content, "Walkers", "icons/people")]
internal static class WalkersPage
{
    private const int Columns = 4;

    /// <summary>
    /// Each name is both the text of a button and the animation looked up in the skeletons.
    /// </summary>
    private static readonly string[] Moves = ["walk", "run", "idle", "wave", "happy", "sit", "carry", "water", "work", "take", "walk-ice"];

    /// <summary>How many pixels of the map each goes in a second, walking and running: as "speed" in the skeleton files.</summary>
    private static readonly (string Name, float Walk, float Run)[] People =
    [
        ("nerys", 89, 200), ("kaya", 89, 200), ("tilda", 89, 200), ("builder", 89, 200),
        ("visitor", 89, 200), ("pia", 63, 114), ("blanche", 89, 200), ("aurelio", 89, 200),
        ("customer-1", 71, 160), ("customer-2", 71, 160), ("customer-3", 89, 200), ("customer-4", 71, 130),
        ("vendor", 89, 200), ("button", 41, 108), ("signora", 34, 88),
    ];

    /// <summary>One for each way to wear her hair.</summary>
    private static readonly string[] Outfits =
    [
        "dress-lemon+hair-waves", "top-stripes+bottom-denim+hair-bun+shoes-sneakers", "coat-trench+hair-pixie+hat-beret+shoes-boots",
        "dress-gala+hair-braids", "dress-gown+hair-curlers+shoes-bare", "top-blouse+bottom-wide+hair-pony+glasses-sun", "dress-wings+hair-bob+hat-straw",
    ];

    public static SceneObject Build(GalleryStage stage)
    {
        var ground = new SceneObject("Ground", new Transform { LocalPosition = new(0, -0.95f) });
        stage.Things.Add(ground);
        stage.Things.Add(new SceneObject("Floor", new Transform { LocalPosition = new(0, -0.95f) })
        {
            Stage.NewPanel("kit/card", new(10.4f, 12.9f), order: 0, pixelsPerUnit: 1),
        });
        // The array fixes the walkers: a query would make new ones each time it is read, and the
        // buttons would then move figures that are not on the ground. Number 5 is in column 1 and
        // row 1, so its middle is -0.5 × 2.45 = -1.225 and 4.1 - 3.05 = 1.05.
        var walkers = People.Select((who, i) => new Walker(who.Name, who.Walk, who.Run, i, new((i % Columns - 1.5f) * 2.45f, 4.1f - i / Columns * 3.05f))).ToArray();
        foreach (var walker in walkers) ground.Add(new SceneObject(walker.Name) { walker });
        var page = new SceneObject("Walkers", new RectTransform().Fill());
        // These live on in the actions below: isNear and outfit from press to press, and i as the
        // number of the next button.
        var (isNear, i, outfit) = (false, 0, 0);
        foreach (var move in Moves) AddButton(move, () => { foreach (var walker in walkers) walker.Do(move); });
        AddButton("near", () =>
        {
            isNear = !isNear;
            foreach (var walker in walkers) walker.Zoom = isNear ? 1.8f : 1;
        });
        AddButton("clothes", () =>
        {
            // The first press gives outfit 1, and after the last it goes on with 0.
            outfit = (outfit + 1) % Outfits.Length;
            // One of the heroine's two drawings is inactive at any time; without inactiveToo it
            // would keep the old clothes until a later change found it active.
            foreach (var heroine in ground.GetAllBelow<WalkingHeroine>(inactiveToo: true)) heroine.Wear([Outfits[outfit]]);
        });
        return page;

        // Seven buttons to a row. The column reads i before i++ raises it in the row, so the order
        // of these two terms matters: button 8 gets x = (1 - 3) × 150 = -300 and y = -222 - 92 =
        // -314.
        void AddButton(string text, Action act) =>
            page.Add(new PushButton(
                text, ButtonLook.Small((Tint)(text is "near" or "clothes" ? 1 : 0)), Pinned(Alignment.UpperCenter, (i % 7 - 3) * 150, -222 - i++ / 7 * 92, 144, 80))
            {
                Text = text,
                Clicked = { act },
            });
    }

    /// <summary>One figure: its drawing from the front and that from behind, of which it shows the one that fits its way.</summary>
    private sealed class Walker(string name, float walk, float run, int number, Vector2 middle) : Component
    {
        /// <summary>The four ways of the map, one unit each: left-down, right-down, right-up, left-up.</summary>
        private static readonly Vector2[] Ways = [new(-0.83f, -0.557f), new(0.83f, -0.557f), new(0.83f, 0.557f), new(-0.83f, 0.557f)];

        /// <summary>
        /// The length of one side of the square at a zoom of 1.
        /// </summary>
        private const float Side = 1.2f;

        private readonly Dictionary<string, MySkeletonAnimation> views = [];
        private string move = "walk";
        private float nextBlink;

        public string Name => name;

        /// <summary>How near the camera of the map comes.</summary>
        public float Zoom { get; set; } = 1;

        /// <summary>Pixels of the map in a second.</summary>
        private float Speed => move switch { "walk" or "walk-ice" => walk, "run" => run, "carry" => 80, _ => 0 };

        /// <summary>Plays a movement; who cannot do it stands.</summary>
        public void Do(string wanted)
        {
            // The front drawing decides. If it lacks the movement, move becomes "idle", which also
            // makes Speed 0 and stops the figure; a back drawing that alone lacks it idles by
            // itself.
            move = views["front"].Skeleton!.data.FindAnimation(wanted) is null ? "idle" : wanted;
            foreach (var view in views.Values) view.AnimationName = view.Skeleton!.data.FindAnimation(move) is null ? "idle" : move;
        }

        protected override void OnFirstFrame()
        {
            var shadow = Stage.NewPicture("effects/glow", 0.2f, 1);
            shadow.Get<SpriteRenderer>()!.Color = new(0.3f, 0.1f, 0.35f, 0.45f);
            Owner.Add(new SceneObject("Shadow", new Transform { LocalScale = new(2.6f, 1, 1) }) { shadow });
            foreach (var side in new[] { "front", "back" })
            {
                var view = new MySkeletonAnimation
                {
                    skeletonDataAsset = Resources.Load<SkeletonDataAsset>($"Map/People/{name}-{side}"),
                    loop = true,
                    AnimationName = move,
                };
                Owner.Add(new SceneObject(side, new Transform { LocalScale = new(0.5f, 0.5f, 1) }) { view });
                view.Owner.Get<MeshRenderer>()!.SortingOrder = 2;
                // Only this figure gets the component that wears outfits, once for each drawing.
                if (name == "nerys") view.Owner.Add(WalkingHeroine.New(view, isAway: side == "back"));
                views.Add(side, view);
            }
        }

        protected override void OnFrame()
        {
            Blink();
            // Divided twice because the place is multiplied by Zoom again below: on the screen the
            // side is 1.2 / Zoom, so the path shrinks as the figure grows. At 1.8 that is 0.67.
            var side = Side / Zoom / Zoom;
            // Counts the sides walked so far, with 100 pixels to a unit. At 89 pixels and a zoom
            // of 1 that is 0.89 / 1.2, about 0.74 sides a second. Adding the number lets neighbors
            // start at different corners.
            var sides = Speed / 100 * Clock.Now / side + number;
            // The whole part chooses the side and the rest tells how far along it the figure is:
            // 5.25 is a quarter of the way along side 1. Who stands gets way 0 or 1, and so is
            // seen from the front, every other one mirrored.
            var way = Speed == 0 ? number % 2 : (int)sides % 4;
            var place = Speed == 0 ? Vector2.Zero : Corner(way) + Ways[way] * (sides - (int)sides);
            Transform.LocalPosition = middle + (place * side - new Vector2(0, 0.6f)) * Zoom;
            Transform.LocalScale = new(Zoom, Zoom, 1);
            // Ways 1 and 3 are the mirrored ones, so one front and one back drawing serve all
            // four.
            foreach (var view in views.Values) view.Skeleton!.flipX = way is 1 or 3;
            views["front"].Owner.Active = way < 2;
            views["back"].Owner.Active = way >= 2;
        }

        /// <summary>Blinks over whatever else is played, each at moments of their own.</summary>
        private void Blink()
        {
            if (Clock.Now < nextBlink) return;
            nextBlink = Clock.Now + RandomSource.Range(1.5f, 5f);
            // Track 1 lies over the movement, which goes on below it. Only the front drawing
            // blinks, also while it is hidden.
            views["front"].state!.SetAnimation(1, "blink", false).TrackEnd = 0.13f;
        }

        private static Vector2 Corner(int way)
        {
            // Starts at the top corner and adds the sides already walked: way 1 begins at (-0.83,
            // 0), way 2 at (0, -0.557) and way 3 at (0.83, 0). The four ways add up to zero, so
            // the square closes.
            var corner = new Vector2(0, 0.557f);
            for (var i = 0; i < way; i++) corner += Ways[i];
            return corner;
        }
    }
}
