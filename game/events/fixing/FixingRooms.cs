/*
 * Holds the table of rooms and builds a room from it on demand. Register gives Templates one
 * builder for each room, under the name that a level is later looked up by. Build lays out the
 * drawing, the floor and the things, and fills FixingLevel.items in the order of the table.
 * NewItem makes a thing with its three looks, its glow and, where the table asks for it, a light
 * as a sub item that changes along with it.
 */
using System.Runtime.CompilerServices;
using static Velvet.Activities.DesignItemEffectType;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>The rooms, and what is broken in them in the order of play. Places are those of the drawings, from the upper left corner of the room.</summary>
internal static class FixingRooms
{
    /// <summary>
    /// The key is both the end of the template name and the folder of the drawings, and a thing's
    /// name is the start of its picture names, so a change here needs the pictures to follow. The
    /// order of a row is also that of depth: later things are added over earlier ones.
    /// </summary>
    private static readonly Dictionary<string, Thing[]> All = new()
    {
        ["workshop"] =
        [
            new("roof", 40, 30, HorizontalBlendWithParticle, "quack") { Leak = new(0, 480) },
            new("window", 440, 520, HorizontalBlendWithParticle, "squeak"),
            new("lamp", 660, 0, OnlyParticle, "boing") { GivesLight = true, Hangs = true },
            new("machine", 560, 900, BounceScaleWithParticle, "munch"),
        ],
        ["bakery"] =
        [
            new("shelf", 20, 330, BounceScaleWithParticle, "boing"),
            new("oven", 560, 640, OnlyParticle, "penguin") { GivesLight = true },
            new("cake", 40, 720, BounceScaleWithParticle, "car_horn"),
            new("stool", 520, 1180, BounceScaleWithParticle, "munch"),
        ],
        ["club"] =
        [
            new("ball", 470, 0, OnlyParticle, "beach") { GivesLight = true, Hangs = true },
            new("mic", 400, 880, BounceScaleWithParticle, "splat"),
            new("piano", 0, 960, HorizontalBlendWithParticle, "chatter"),
            new("drum", 640, 1180, BounceScaleWithParticle, "sizzle"),
        ],
        ["bath"] =
        [
            new("pipe", 640, 1070, BounceScaleWithParticle, "trumpet_moo"),
            new("mirror", 650, 360, HorizontalBlendWithParticle, "sizzle"),
            new("shower", 60, 110, OnlyParticle, "petals") { Leak = new(0, 380) },
            new("tub", 0, 860, BounceScaleWithParticle, "rubber_duck"),
        ],
        ["theatre"] =
        [
            new("carpet", 160, 1170, HorizontalBlendWithParticle, "sizzle"),
            new("clock", 60, 480, BounceScaleWithParticle, "cutlery"),
            new("curtain", 530, 220, HorizontalBlendWithParticle, "wolf_whistle"),
            new("chandelier", 0, 0, OnlyParticle, "munch") { GivesLight = true, Hangs = true },
        ],
    };

    [ModuleInitializer]
    internal static void Register()
    {
        // Only the builder is kept here. A room and its pictures are made when the builder is
        // called.
        foreach (var room in All.Keys) Templates.Register("MiniGame/" + room, () => Build(room));
    }

    private static SceneObject Build(string room)
    {
        var level = new FixingLevel();
        var drawing = Drawing("fixing", room, "room");
        // The floor goes on below the screen, for when the room moves up.
        var floor = At(0, -Screen.Height, Screen.Width, Screen.Height);
        // Turned upside down, the drawing meets the room at its lower edge with the same lower
        // edge, so no seam shows when the room is raised.
        floor.LocalScale = new(1, -1, 1);
        var whole = new SceneObject(room, At(0, 0, Screen.Width, Screen.Height))
        {
            level, new Image { Sprite = drawing }, new SceneObject("Floor", floor) { new Image { Sprite = drawing, TakesTouches = false } },
        };
        // Items go into the list and into the tree in the same order. The lights wait until all
        // things are in, or a later thing would lie over the light of an earlier one.
        foreach (var thing in All[room])
        {
            var item = NewItem(room, thing);
            level.items.Add(item);
            whole.Add(item.Owner);
        }
        // Light falls on everything.
        foreach (var light in level.items.SelectMany(static item => item.subItems)) whole.Add(light.Owner);
        return whole;
    }

    private static FixingItemView NewItem(string room, Thing thing)
    {
        var broken = Drawing("fixing", room, thing.Name + "-before");
        var size = broken.FullSize;
        // Turns a distance from the upper left corner into the place of the middle, counted from
        // the middle of the screen with up as positive. On a screen of 1080 by 1920, a picture of
        // 200 by 300 at left 440 and top 520 gets x = 440 + (200 - 1080) / 2 = 0 and y = (1920 -
        // 300) / 2 - 520 = 290.
        var place = At(thing.Left + (size.X - Screen.Width) / 2, (Screen.Height - size.Y) / 2 - thing.Top, size.X, size.Y);
        // The size comes from the broken picture alone. The right and wrong looks fill the same
        // place, so their drawings are fitted to it.
        var visual = new Visual(
            place, NewLook(broken), NewLook(Drawing("fixing", room, thing.Name + "-right")), NewLook(Drawing("fixing", room, thing.Name + "-wrong")));
        var item = new FixingItemView
        {
            effectType = thing.Effect,
            correctSelection = Drawing("choices", room, thing.Name + "-right"),
            wrongSelection = Drawing("choices", room, thing.Name + "-wrong"),
            visual = visual,
            Voice = thing.Voice,
            Glow = new() { Sprite = Resources.Picture("effects/glow"), Color = Color.Hex("FFD9A066"), TakesTouches = false },
        };
        // With a sub item present, UpdateState hands the completion call to the last sub item's
        // celebration and not to that of the thing itself.
        if (thing.GivesLight) item.subItems.Add(NewLight(Drawing("fixing", room, thing.Name + "-light")));
        // Reaches 90 beyond the thing on each side and is added before the looks, so it shines
        // from behind them. SetHighlight turns it on.
        var glow = new SceneObject("Glow", new RectTransform().Fill(-90, -90, -90, -90)) { item.Glow };
        glow.Active = false;
        // The new object needs no variable: item belongs to it from here on, and Build reaches it
        // through item.Owner.
        _ = new SceneObject(thing.Name, place)
        {
            item,
            glow,
            Broken(thing, visual.defaultSprite),
            Look("Right", visual.correctSprite),
            Look("Wrong", visual.wrongSprite),
        };
        return item;
    }

    /// <summary>
    /// The one look that is seen from the start. What hangs or drips is tied to this look and not
    /// to the item, so it goes when the broken look is switched off, and the right and wrong looks
    /// keep still.
    /// </summary>
    private static SceneObject Broken(Thing thing, Image picture)
    {
        var look = Look("Broken", picture, isSeen: true);
        if (thing.Hangs)
        {
            ((RectTransform)look.Transform).Pivot = new(0.5f, 1);
            // Dangling turns the look about its pivot, which is why that was moved to the middle
            // of the upper edge.
            look.Add(new Dangling());
        }
        if (thing.Leak is not { } leak) return look;
        var drops = ParticleEffect.Build("drips", size: ParticleEffect.OnCanvas);
        drops.Transform.LocalPosition = leak;
        look.Add(drops);
        return look;
    }

    /// <summary>Only what is whole shines.</summary>
    private static FixingSubItemView NewLight(Sprite picture)
    {
        // Fills its parent, which is the whole room and not the lamp, because Build adds it there.
        var place = new RectTransform().Fill();
        // The dark and wrong looks have no picture and stay clear. A right choice therefore wipes
        // the light in over nothing, and a wrong one leaves the room as dark as before.
        var light = new FixingSubItemView { effectType = HorizontalBlendWithParticle, visual = new(place, NewLook(null), NewLook(picture), NewLook(null)) };
        _ = new SceneObject("Light", place)
        {
            light,
            Look("Dark", light.visual.defaultSprite),
            Look("Right", light.visual.correctSprite),
            Look("Wrong", light.visual.wrongSprite),
        };
        return light;
    }

    private static Sprite Drawing(string folder, string room, string name) => Resources.Picture($"{folder}/{room}/{name}");
    /// <summary>
    /// Touches pass through, so a look does not take them from what lies behind it.
    /// </summary>
    private static Image NewLook(Sprite? picture) => new() { Sprite = picture, Color = picture is null ? Color.Clear : Color.White, TakesTouches = false };

    /// <summary>
    /// Fills its parent, so a look always has the size of its thing.
    /// </summary>
    private static SceneObject Look(string name, Image picture, bool isSeen = false)
    {
        var look = new SceneObject(name, new RectTransform().Fill()) { picture };
        look.Active = isSeen;
        return look;
    }

    /// <param name="Voice">The sound that the wrong choice makes.</param>
    private sealed record Thing(string Name, float Left, float Top, DesignItemEffectType Effect, [Names<SoundClip>] string Voice)
    {
        /// <summary>The whole room is lighter when it is fixed.</summary>
        public bool GivesLight { get; init; }

        /// <summary>Broken, it dangles.</summary>
        public bool Hangs { get; init; }

        /// <summary>Broken, water drops from here, as seen from its middle.</summary>
        public Vector2? Leak { get; init; }
    }
}
