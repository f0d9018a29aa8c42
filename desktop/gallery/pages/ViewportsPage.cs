/*
 * Shows the same little scene ten times: five ways to fit a camera or a background, each on a
 * broad and on a slender screen. Add builds a card for each way, and for each screen a scene with
 * its own camera, which draws into a texture that the card shows as a picture. The fit action then
 * adds the component under test to that scene. The scenes stand in the stage's things, far apart,
 * while the cards belong to the page.
 */
using Velvet.Extras;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>One scene on a broad and on a slender screen, each time fitted by another component.</summary>
[GalleryPage(PageGroup.Parts, "Viewports", "icons/television")]
internal static class ViewportsPage
{
    /// <summary>
    /// The broad screen is 320 × 180; the slender one is worked out from Short as 120 × 220.
    /// </summary>
    private const int Long = 320, Short = 180;

    /// <summary>The scenes lie so far apart that no camera sees two of them.</summary>
    private const float Apart = 60;

    public static SceneObject Build(GalleryStage stage)
    {
        // The column arranges the cards, which is why Add gives them all the place 0, 0.
        var page = new SceneObject("Viewports", new RectTransform().Fill(bottom: 200, top: 220)) { new Column { Spacing = 10 } };
        Add(page, stage, "As much from side to side", static (view, scene) =>
        {
            var setup = new CameraSetup { cameras = [view], minCameraOrthoSize = 2.4f, maxCameraRatio = new(3, 2), maxCameraOrthoSize = 6 };
            scene.Add(setup);
            // The setup is run by hand once it has its camera and is part of the scene.
            setup.Execute();
        });
        Add(page, stage, "Slender screens see more", static (view, scene) => scene.Add(new TreeMatchCameraSetup { math3Cam = view, uiCam = view, minSize = 2.5f, maxSize = 4.5f }));
        // NewBackground adds its object to the scene and returns the renderer, so the background
        // exists before the component that gets it is added.
        Add(page, stage, "A background behind it", static (view, scene) => scene.Add(new BackgroundMapScene { targetCamera = view, bgRenderer = NewBackground(scene) }));
        Add(page, stage, "A background of the interface", AddCover);
        Add(page, stage, "A picture that is stretched", static (view, scene) => scene.Add(new SceneObject("Hills")
        {
            new SpriteRenderer { Sprite = Resources.Picture("backgrounds/hills") },
            new SpriteStretch { targetCamera = view },
        }));
        return page;
    }

    private static void Add(SceneObject page, GalleryStage stage, string name, Action<Camera, SceneObject> fit)
    {
        var card = new Panel(name, "kit/card", At(0, 0, 940, 290)) { new Caption("Name", TextLook.Words, Pinned(Alignment.LowerCenter, 0, 12, 880, 46), name) };
        foreach (var (x, width, height) in new[] { (-160, Long, Short), (220, Short * 2 / 3, Short + 40) })
        {
            var target = new RenderTexture(name, width, height);
            var view = new Camera { Target = target, Depth = 1, Size = 3, Background = Color.Hex("9AD9FF") };
            // The number of things already on the stage gives each scene its place: with none
            // there it stands at 60, the next at 120. This is read before the scene is added
            // itself, and each scene must be added before the next is made.
            var scene = new SceneObject(name, new Transform { LocalPosition = new(Apart * (1 + stage.Things.Transform.Children.Count), 0) })
            {
                // The camera stands back by 10, in front of the pictures, which lie at depth 0.
                new SceneObject("View", new Transform { LocalPosition = new(0, 0, -10) }) { view },
            };
            // Index gives 0, 1 and 2, which puts the pictures at -2.4, 0 and 2.4.
            foreach (var (place, picture) in new[] { "icons/palm", "icons/house", "icons/cat" }.Index())
            {
                scene.Add(new SceneObject(picture, new Transform { LocalPosition = new(place * 2.4f - 2.4f, 0) })
                {
                    new SpriteRenderer { Sprite = Resources.Picture(picture), Height = 2, SortingOrder = 1 },
                });
            }
            stage.Things.Add(scene);
            // Comes last, as the fitting works on a scene that has its camera, its pictures and
            // its place on the stage.
            fit(view, scene);
            card.Add(new SceneObject("Screen", At(x, 26, width, height)) { new Image { Sprite = new(name, target, new(0, 0, width, height)), TakesTouches = false } });
        }
        page.Add(card);
    }

    private static MeshRenderer NewBackground(SceneObject scene)
    {
        // A square of one unit around its middle, so that its scale is also its size. The corners
        // go from lower left over upper left and upper right to lower right, and the picture's
        // corners follow in the same order.
        var mesh = new Mesh("plane")
        {
            Vertices = [new(-0.5f, -0.5f), new(-0.5f, 0.5f), new(0.5f, 0.5f), new(0.5f, -0.5f)],
            Uvs = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
            PartCount = 1,
        };
        // Two triangles that share the diagonal from corner 0 to corner 2, both turning the same
        // way round.
        mesh.SetTriangles(0, [0, 1, 2, 0, 2, 3]);
        mesh.Bounds = new(Vector3.Zero, new(1, 1, 0));
        var renderer = new MeshRenderer { Mesh = mesh, SharedMaterial = new("hills") { MainTexture = Resources.Picture("backgrounds/hills").Texture } };
        scene.Add(new SceneObject("Background") { renderer });
        return renderer;
    }

    private static void AddCover(Camera view, SceneObject scene)
    {
        // The order of -1 puts the cover behind the pictures, which have 1. The same canvas is
        // also handed to the component that fits the cover.
        var canvas = new Canvas { Place = CanvasPlace.BeforeCamera, Camera = view, SortingOrder = -1 };
        scene.Add(new SceneObject("Canvas", new RectTransform())
        {
            canvas,
            new FitController(),
            new SceneObject("Cover", At(0, 0, 1080, 1920)) { new Image { Sprite = Resources.Picture("backgrounds/hills") }, new BackgroundFitCamera { canvasScaler = canvas } },
        });
    }
}
