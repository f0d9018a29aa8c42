/*
 * Fills a page of specimens, each showing one component that steers particles, a skeleton or a
 * picture. Build makes the object pools first and then calls one Add method per specimen, whose
 * order is the order on the page. A specimen gets either an action for a touch or null when it
 * runs by itself. NewFigure, NewHearts and InFront build the shared material and give it a drawing
 * order in front of the cards.
 */
using JxCore;
using MySkel;
using Velvet.Assets;
using Velvet.Desktop.Staging;
using Velvet.Extras;
using Velvet.HomeMap;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Components that steer particles, skeletons and pictures. A touch plays what does not run by itself.</summary>
[GalleryPage(PageGroup.Motion, "Small effects", "icons/fireworks")]
internal static class SmallEffectsPage
{
    /// <summary>
    /// The sorting order that figures, sprites and particles share here; a lower one could put them
    /// behind the cards.
    /// </summary>
    private const int BeforeCards = 5;
    private const float FigureSize = 3;

    [Names<SkeletonDataAsset>] private const string Ring = "Map/Life/click-ring";

    public static SceneObject Build(GalleryStage stage)
    {
        _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
        var page = new Specimens("Small effects", stage);
        AddHidden(page);
        AddLoaded(page);
        AddBefore(page);
        AddScaled(page);
        AddTint(page);
        AddShown(page);
        AddDestroyed(page);
        AddTiles(page);
        AddOutside(page);
        return page;
    }

    /// <summary>An effect that hides when its last spark has gone out.</summary>
    private static void AddHidden(Specimens page)
    {
        // The observer is kept in a variable because the touch calls its ShowEffect, while the
        // effect itself waits switched off. It looks every 0.2 whether the sparks are gone.
        var observer = new ParticleHideObserver { checkInterval = 0.2f };
        var effect = InFront(VelvetEngine.ParticleEffect.Build("sparkle"));
        effect.Add(observer);
        effect.Add(new ParticleSortingLayer { sortingOrder = BeforeCards, particles = [effect] });
        effect.Active = false;
        page.AddThing("Plays once", observer.ShowEffect, effect, Specimens.NewPlaySign());
    }

    private static void AddLoaded(Specimens page)
    {
        var balloon = new SceneObject("Balloon") { new SpriteRenderer { Sprite = Resources.Picture("icons/balloon"), Height = 1.4f, SortingOrder = BeforeCards } };
        // Each touch adds another child to the balloon, and ParticleLoadSubset brings in the
        // effect at its path.
        page.AddThing("Second effect", () => balloon.Add(new SceneObject("First") { new ParticleLoadSubset { _subPath = "Effects/Particle/bomb/bomb" } }), balloon);
    }

    /// <summary>Particles that are drawn before the panel in which they stand, whatever its order is.</summary>
    private static void AddBefore(Specimens page)
    {
        // The panel has the order BeforeCards, but the hearts skip InFront on purpose of the
        // demonstration: their order is left to ParticleOnPembrel.
        var panel = Stage.NewPanel("kit/row", new(2.2f, 1.5f), BeforeCards);
        panel.Add(new SceneObject("Sparks", new Transform { LocalPosition = new(0, -60), LocalScale = new(100, 100, 1) }) { new ParticleOnPembrel(), NewHearts() });
        page.AddThing("Before its panel", null, panel);
    }

    private static void AddScaled(Specimens page) =>
        page.AddThing("Same in all levels", null, new SceneObject("Adapted", new Transform { LocalPosition = new(0, -0.8f) }) { new ParticleScaleAdapter(), InFront(NewHearts()) });

    private static void AddTint(Specimens page)
    {
        // One SkelColor is shared by the figure, which it tints, and the tween, which changes it.
        // The colour starts pink and ends white: at a share of 0.5, FF6FB5 has become about
        // FFB7DA.
        var colour = new SkelColor();
        var figure = NewFigure("Map/Life/butterfly-pink", "rest", colour, height: -0.6f);
        page.AddThing("Tinted", () => Tween.Run(1, share => colour.color = Color.Lerp(Color.Hex("FF6FB5"), Color.White, share)).On(colour), figure);
    }

    private static void AddShown(Specimens page)
    {
        // The ring starts switched off and is brought up by the observer; the name given to
        // ShowAnimation must be one that this skeleton has.
        var shown = new SkelHideObserver();
        var ring = NewFigure(Ring, "animation", shown);
        ring.Active = false;
        page.AddThing("Shown for once", () => shown.ShowAnimation("animation"), ring, Specimens.NewPlaySign());
    }

    private static void AddDestroyed(Specimens page)
    {
        // The empty home stays when a ring destroys itself, so each touch has a place to add a new
        // one. The destroyer is given the same animation name that the ring plays.
        var home = new SceneObject("Home");
        page.AddThing("Gone at its end", () => home.Add(NewFigure(Ring, "animation", new SkelDestroyer { animationName = "animation" })), home, Specimens.NewPlaySign());
    }

    private static void AddTiles(Specimens page) => page.AddThing("Tiles", null, new SceneObject("Tiles", new Transform { LocalScale = new(2, 1.6f, 1) })
    {
        new SpriteRenderer { Sprite = Resources.Picture("icons/heart"), Height = 1, SortingOrder = BeforeCards, SharedMaterial = new("tiles", "repeat") },
        new SpriteTile(),
    });

    /// <summary>
    /// Uses Add and not AddThing, since these parts are laid out with rect transforms. The painting
    /// is 230 by 170 and the heart 130 by 120, so 50 at each side and 25 above and below reach past
    /// the mask.
    /// </summary>
    private static void AddOutside(Specimens page) => page.Add("Outside of a mask", null, new SceneObject("Heart", At(0, 0, 130, 120))
    {
        new Image { Sprite = Resources.Picture("effects/heart"), TakesTouches = false },
        new Mask { ShowsShape = false },
        new SceneObject("Room", At(0, 0, 230, 170)) { new Image { Sprite = Resources.Picture("icons/painting"), TakesTouches = false }, new InvertMaskImage() },
    });

    /// <summary>
    /// The figure is placed and sized before the part is added, so the part joins a figure that is
    /// already complete. Height shifts it up, or down when negative.
    /// </summary>
    private static SceneObject NewFigure([Names<SkeletonDataAsset>] string path, [Names<Animation>] string animation, Component part, float height = 0)
    {
        var figure = MapFigure.Place(MapFigure.New(path, animation), "Figure", BeforeCards, new(0, height), FigureSize);
        figure.Add(part);
        return figure;
    }

    private static SceneObject NewHearts() => VelvetEngine.ParticleEffect.Build("rise", tint: Color.Hex("FF6FB5"), picture: "effects/heart", size: 0.7f);

    /// <summary>
    /// An effect can hold several particle systems, so the order is set on each one found. The same
    /// effect is returned, which lets calls be nested in initialisers.
    /// </summary>
    private static SceneObject InFront(SceneObject effect)
    {
        foreach (var layer in effect.GetAllBelow<ParticleSystem>()) layer.SortingOrder = BeforeCards;
        return effect;
    }
}
