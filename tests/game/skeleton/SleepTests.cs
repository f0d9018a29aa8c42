/*
 * Plays small skeletons and checks when they rest and what wakes them: in the scene Enabled turns
 * false, in the UI freeze turns true. Time passes only through Steps, and the numbers fit sixty
 * steps a second, so the 0.1 s of "hop" take about six. Where a look must not wake a sleeper the
 * tests read the field skeleton; the property Skeleton wakes it. The constructor sets up the
 * camera whose view decides which pieces are in sight.
 */
using JxCore;
using MySkel;
using Velvet.Skeletons;

namespace Velvet.Tests.Skeletons;

public sealed class SleepTests : SkeletonTest
{
    /// <summary>
    /// The picture is 2 wide in the default skin and 4 in "other", so a width tells which skin was
    /// drawn. "hop" lifts the root by 1 within 0.1 s; "still", despite its name, turns it by 90
    /// degrees within 1 s.
    /// </summary>
    private const string Json = """
        {"bones":[{"name":"root"}],"slots":[{"name":"body","bone":"root","attachment":"dot"}],
         "skins":{"default":{"body":{"dot":{"width":2,"height":1}}},"other":{"body":{"dot":{"width":4,"height":1}}}},
         "animations":{"hop":{"bones":{"root":{"translate":[{"time":0},{"time":0.1,"y":1}]}}},"still":{"bones":{"root":{"rotate":[{"time":0},{"time":1,"angle":90}]}}}}}
        """;

    /// <summary>
    /// Kept in a field because a test moves it away and back; xUnit makes a new instance, and so a
    /// new camera, for each test.
    /// </summary>
    private readonly Camera camera = new();

    public SleepTests() => new SceneObject("Camera") { camera }.Transform.Position = new(0, 0, -10);

    [Fact]
    public void ASkeletonSleepsWhenItsAnimationHasEndedAndWakesForTheNext()
    {
        var piece = Piece();
        piece.state!.SetAnimation(0, "hop", false);
        // Seven steps are just past the end of "hop", and the piece may still be awake; after ten
        // it must sleep.
        Steps(7);
        Assert.True(piece.Enabled);
        Steps(3);
        Assert.False(piece.Enabled);
        // Sleep keeps the last pose and its mesh, so the piece stays visible where the animation
        // left it.
        Assert.Equal(1, piece.skeleton!.bones.Items[0].y, 0.001f);
        Assert.NotNull(piece.Owner.Get<MeshRenderer>()!.Mesh);

        piece.AnimationName = "still";
        piece.loop = true;
        // No step lies between, so setting the name has to wake the piece at once.
        Assert.True(piece.Enabled);
        piece.state.SetAnimation(0, "still", true);
        // 100 steps are more than one round of "still", which takes about 60; a looping animation
        // never lets the piece sleep.
        Steps(100);
        Assert.True(piece.Enabled);
    }

    [Fact]
    public void ASkeletonOutOfSightSleepsUntilItIsSeenAgain()
    {
        var (piece, kept) = (Piece("still"), Piece("still"));
        // The second piece is the control: without the check it has to stay awake out of sight.
        kept.CloseAutoCheck();
        Steps(5);
        Assert.True(piece.Enabled);
        camera.Transform.Position = new(100, 0, -10);
        Steps(1);
        Assert.Equal((false, true), (piece.Enabled, kept.Enabled));
        // Taken after the piece fell asleep, so that ten more steps must leave it as it is.
        var rotation = piece.skeleton!.bones.Items[0].rotation;
        Steps(10);
        Assert.Equal(rotation, piece.skeleton.bones.Items[0].rotation);

        camera.Transform.Position = new(0, 0, -10);
        Steps(10);
        Assert.True(piece.Enabled);
        Assert.NotEqual(rotation, piece.skeleton.bones.Items[0].rotation);
    }

    [Fact]
    public void ReadingTheSkeletonOfASleeperLetsAChangeBeSeen()
    {
        var piece = Piece();
        piece.state!.SetAnimation(0, "hop", false);
        Steps(20);
        // The piece sleeps by now. Reading the property wakes it, or the new skin would never
        // reach the mesh.
        piece.Skeleton!.SetSkin("other");
        // The setup pose takes "dot" from the new skin, which is what makes the mesh 4 wide
        // instead of 2.
        piece.Skeleton.SetSlotsToSetupPose();
        Steps(5);
        Assert.False(piece.Enabled);
        Assert.Equal(4, piece.Owner.Get<MeshRenderer>()!.Mesh!.Bounds.Size.X, 0.001f);
    }

    [Fact]
    public void TheSameNameDoesNotStartAnAnimationAgain()
    {
        var piece = Piece("still");
        Steps(10);
        var time = piece.state!.GetCurrent(0)!.TrackTime;
        piece.AnimationName = "still";
        Assert.Equal(time, piece.state.GetCurrent(0)!.TrackTime);
        // An empty name means no animation and is read back as null.
        piece.AnimationName = "";
        Assert.Null(piece.AnimationName);
    }

    [Fact]
    public void ASkeletonInTheUiFreezesWhenNothingPlaysAndShowsNewColoursAllTheSame()
    {
        var graphic = new MySkeletonGraphic { skeletonDataAsset = Asset(Json), startingAnimation = "hop" };
        Scenes.ComeToLife(() => _ = new SceneObject("Canvas", new RectTransform()) { new Canvas(), new SceneObject("Skeleton", new RectTransform()) { graphic } });
        Steps(5);
        Assert.False(graphic.freeze);
        Steps(10);
        Assert.True(graphic.freeze);
        // Called by hand, the mesh is built even while the graphic is frozen. In the UI one unit
        // of the skeleton is 100 wide, so the width of 2 becomes 200.
        graphic.UpdateMesh();
        Assert.Equal(200, graphic.SkelMeshGenerator!.LastGeneratedMesh!.Bounds.Size.X, 0.01f);
        // This reading is the wake-up that the next line checks; with nothing playing, three steps
        // are enough to freeze again.
        Assert.NotNull(graphic.Skeleton);
        Assert.False(graphic.freeze);
        Steps(3);
        Assert.True(graphic.freeze);
    }

    [Fact]
    public void ClothesChangedBeforeTheFirstPictureAreTheOnlyOnesSeen()
    {
        var graphic = new MySkeletonGraphic { skeletonDataAsset = Asset(Json) };
        Scenes.ComeToLife(() => _ = new SceneObject("Canvas", new RectTransform()) { new Canvas(), new SceneObject("Skeleton", new RectTransform()) { graphic } });
        graphic.Skeleton!.SetSkin("other");
        graphic.Skeleton.SetSlotsToSetupPose();
        var drawn = new Sheet();
        // Drawn without a step in between: 400 is the 4 of "other" times 100, where an outdated
        // mesh of the default skin would give 200.
        graphic.DrawShape(drawn, Matrix.Identity, Material.Sprite, 1);
        Assert.Equal(400, drawn.Width, 0.01f);
    }

    [Fact]
    public void AFadeIsSeenToItsEndBeforeSleep()
    {
        var piece = Piece();
        var graphic = new MySkeletonGraphic { skeletonDataAsset = Asset(Json) };
        Scenes.ComeToLife(() => _ = new SceneObject("Canvas", new RectTransform()) { new Canvas(), new SceneObject("Skeleton", new RectTransform()) { graphic } });
        AnimationState[] states = [piece.state!, graphic.state!];
        float[] Heights() => [piece.skeleton!.bones.Items[0].y, graphic.skeleton!.bones.Items[0].y];

        foreach (var state in states) state.SetAnimation(0, "hop", false);
        Steps(20);
        // Both rest after 20 steps, so the fade begun on the state has to wake them.
        foreach (var state in states) state.SetEmptyAnimation(0, 0.5f);
        Steps(15);
        // 15 steps are half of the 0.5 s fade, so the height is halfway from 1 down to 0.
        Assert.All(Heights(), static height => Assert.InRange(height, 0.4f, 0.6f));
        // 40 steps in all are past the end of the fade at 30. Falling asleep too early would leave
        // a height above 0.
        Steps(25);
        Assert.Equal([0, 0], Heights());
        Assert.Equal((false, true), (piece.Enabled, graphic.freeze));
    }

    [Fact]
    public void CopiesOfATemplateHaveSkeletonsOfTheirOwn()
    {
        var template = Templates.Build(() =>
            new SceneObject("Piece")
            {
                new MySkeletonAnimation { skeletonDataAsset = Asset(Json), initialSkinName = "other", AnimationName = "still", loop = true },
            });
        var copies = Enumerable.Range(0, 2).Select(_ => Templates.Copy(template).Get<MySkeletonAnimation>()!).ToArray();
        Steps(5);
        // With a shared skeleton, posing one copy would move the other too.
        Assert.NotSame(copies[0].skeleton, copies[1].skeleton);
        Assert.Equal(("other", "still"), (copies[1].skeleton!.skin!.Name, copies[1].AnimationName));
        Assert.True(copies[0].state!.GetCurrent(0)!.Loop);
    }

    [Fact]
    public void APieceFidgetsAlsoWhenItsPoolHandsItOutAgain()
    {
        var template = Templates.Build(() =>
            new SceneObject("Piece") { new MySkeletonAnimation { skeletonDataAsset = Asset(Json) }, new MeshRenderer(), new Fidgeting() });
        var pool = SpawnPool.Named("pieces");
        for (var use = 0; use < 2; use++)
        {
            var piece = pool.Spawn(template);
            var begun = 0;
            var state = piece.Get<MySkeletonAnimation>()!.state!;
            state.SetAnimation(0, "still", false);
            // The handler is added after SetAnimation, so that a start raised within that call is
            // not counted; what is counted has to come from the fidgeting.
            state.Start += _ => begun++;
            Steps(500);
            Assert.True(begun > 0);
            // Handing the piece back lets the second round get a used one, whose fidgeting must
            // begin anew.
            SpawnPool.Despawn(piece);
        }
    }

    [Fact]
    public void EffectsGoWhenTheirAnimationHasEndedSeenOrNot()
    {
        SceneObject Effect(float x, Component ending)
        {
            var effect = new SceneObject("Effect") { new MySkeletonAnimation { skeletonDataAsset = Asset(Json) }, ending };
            effect.Transform.Position = new(x, 0);
            return effect;
        }

        // The second effect stands at 500, far out of the camera's sight, where a skeleton would
        // otherwise sleep before its animation ends.
        var (seen, unseen) = (Effect(0, new SkelDestroyer { animationName = "hop" }), Effect(500, new SkelDestroyer { animationName = "hop" }));
        var observer = new SkelHideObserver();
        var hidden = Effect(0, observer);
        hidden.Active = false;
        Steps(3);
        Assert.True(seen != null && unseen != null);
        // An empty name must not bring the hidden effect up; only a real animation does.
        observer.ShowAnimation("");
        Assert.False(hidden.Active);
        observer.ShowAnimation("hop");
        Assert.True(hidden.Active);
        Steps(10);
        // Neither variable is assigned again, so this can only hold through an == of SceneObject
        // that treats destroyed objects as null. Assert.Null would look at the bare reference.
        Assert.True(seen == null && unseen == null);
        Assert.False(hidden.Active);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ATintFollowsItsFieldAndGoesWithItsComponent()
    {
        var piece = Piece("hop");
        var tint = new SkelColor { color = new(1, 0, 0, 0.5f) };
        piece.Owner.Add(tint);
        Steps(60);
        Assert.Equal(tint.color, piece.skeleton!.GetColor());
        // Only the field changes here, so the component has to look at it again while it runs.
        tint.color = tint.color.WithA(1);
        Steps(2);
        Assert.Equal(new Color32(255, 0, 0), piece.Owner.Get<MeshRenderer>()!.Mesh!.Colors[0]);
        tint.Enabled = false;
        // White returns as soon as the component is disabled, without a step.
        Assert.Equal(Color.White, piece.skeleton!.GetColor());
    }

    private static MySkeletonAnimation Piece(string animation = "")
    {
        var piece = MySkeletonAnimation.NewSkeletonAnimationSceneObject(Asset(Json));
        // loop is set before the name, because setting the name starts the animation.
        piece.loop = true;
        piece.AnimationName = animation;
        return piece;
    }

    /// <summary>Keeps the corners of what was drawn last.</summary>
    private sealed class Sheet : DrawBatch
    {
        private Vertex[] corners = [];

        /// <summary>
        /// Max and Min throw when there are no corners, so something must have been drawn before
        /// this is read.
        /// </summary>
        public float Width => corners.Max(static corner => corner.Position.X) - corners.Min(static corner => corner.Position.X);

        public override void Reserve(
            Texture texture, Material material, int vertexCount, int indexCount, out Span<Vertex> vertices, out Span<ushort> indices, out int first)
        {
            // The caller writes through the span into the very array that corners keeps, which is
            // how Width sees the result afterwards.
            vertices = corners = new Vertex[vertexCount];
            indices = new ushort[indexCount];
            first = 0;
        }
    }
}
