/*
 * Checks that destroyed screens, left scenes and unused templates let go of their memory. Weak
 * references tell whether an object has been collected, and the helpers that make such objects
 * return nothing that holds them strongly.
 */
using System.Runtime.CompilerServices;

namespace Velvet.Tests;

/// <summary>What a screen showed goes with it, whoever still holds a piece of the screen.</summary>
public sealed class MemoryTests : WorldTest
{
    private const float AnHour = 3600;

    [Fact]
    public void AScreenThatIsGoneHoldsNoPictures()
    {
        var (picture, keeper) = ShowAndLeave();

        Resources.FreeUnused();

        Assert.False(picture.IsAlive);
        // The first comparison asks whether the component counts as destroyed, though the
        // reference is still held. The second asks for a real null in the static property.
        Assert.True(keeper == null && Screen.Instance is null);
    }

    [Fact]
    public void APieceOfASceneThatIsGoneHoldsNoPicture()
    {
        Scenes.Register("Next", static () => { });
        var (seen, image) = (new SpriteRenderer { Sprite = MissingMark.Sprite }, new Image { Sprite = MissingMark.Sprite });
        _ = new SceneObject("Seen") { seen, new SceneObject("Image") { image } };

        Scenes.Load("Next");
        World.Step();

        Assert.True(seen == null && seen!.Sprite is null && image.Sprite is null);
    }

    [Fact]
    public void OnlyTemplatesThatSomebodyHoldsStayBuilt()
    {
        Templates.Register("Held", static () => new("Held"));
        Templates.Register("Dropped", static () => new("Dropped"));
        var held = Templates.Find("Held");
        var dropped = FindAndForget("Dropped");

        Resources.FreeUnused();

        Assert.False(dropped.IsAlive);
        // Using held here also keeps it reachable while the unused templates are freed.
        Assert.Same(held, Templates.Find("Held"));
        Assert.Equal("Dropped", Templates.Find("Dropped")!.Name);
    }

    /// <summary>
    /// Kept out of line, so that no local of this method lives on in the caller and keeps the
    /// picture from being collected.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static (WeakReference Picture, Component Keeper) ShowAndLeave()
    {
        var (picture, keeper) = (new Sprite("Shown", Texture.White, new(0, 0, 1, 1)), new Probe());
        var item = new SceneObject("Screen") { new Screen(), keeper, new SceneObject("Below") { new SpriteRenderer { Sprite = picture } } };
        World.Step();
        // The call is still waiting when the screen goes. It captures the item, so it would keep
        // the picture alive if it were not dropped.
        keeper.CallLater(() => item.Active = false, AnHour);
        World.Destroy(item);
        World.Step();
        return (new(picture), keeper);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference FindAndForget(string template) => new(Templates.Find(template));

    private sealed class Screen : Component
    {
        public static Screen? Instance { get; private set; }

        /// <summary>
        /// Nothing in this class sets the property back to null, so the test shows that it is
        /// cleared from outside.
        /// </summary>
        protected internal override void OnCreate() => Instance = this;
    }
}
