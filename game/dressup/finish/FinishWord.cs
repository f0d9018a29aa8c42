/*
 * Draws a word once into a texture and then bends that picture on a mesh, so the letters can swell
 * without being laid out again. Switching the item on runs OnEnabled, which sets and fits the
 * text, wakes the small studio of letters and camera, and starts the tweens. OnAfterFrame then
 * renders the studio a single time and puts it to sleep, while the mesh goes on showing the
 * texture.
 */
namespace Dressup;

/// <summary>The word that a show ends with, in the player's language. It swells from its middle as soon as it is switched on.</summary>
public sealed class FinishWord : Component
{
    /// <summary>The picture that the letters are drawn into, in pixels.</summary>
    private const int Width = 1040, Height = 300;

    /// <summary>Letters are a little smaller than their picture, whose edges swell too.</summary>
    private const float LetterSize = 1.3f, Room = 7.2f;

    /// <summary>
    /// One layer above the one SnapshotCamera uses, so that neither camera pictures what belongs to
    /// the other.
    /// </summary>
    private const int LetterLayer = RenderLayers.Studios + 1;
    private const float Unborn = -0.65f, SwellTime = 0.9f, BounceDelay = 0.75f, BounceTime = 0.5f, JumpTime = 0.4f;

    private static readonly Vector3 WorldSize = new(100, 100, 100);

    private readonly TextEffectDecorComplete word = new() { bounceX = 0.8f, bounceY = 0.4f, sortingOrder = 5 };
    private readonly WorldLabel letters = new()
    {
        Font = Fonts.Title,
        Size = LetterSize,
        Color = Color.White,
        OutlineColor = Tint.Pink.Lip(),
        OutlineWidth = 0.1f,
    };
    /// <summary>
    /// At 100 pixels to a unit the picture is 3 units high, and the size of 1.5 is half of that.
    /// </summary>
    private readonly Camera camera = new()
    {
        Size = Height / 200f,
        Depth = 100,
        Layers = 1 << LetterLayer,
        Target = new("finish word", Width, Height),
    };
    [NamesText] private readonly string key;
    private readonly SceneObject studio;
    private readonly Ribbon ribbon = new("Ribbon", RectTransform.At(0, 0, 840, 168), hasTails: true);

    public FinishWord([NamesText] string key, RectTransform place)
    {
        this.key = key;
        studio = new("Letters", new RectTransform { LocalScale = WorldSize })
        {
            new SceneObject("Text", new Transform { LocalPosition = new(0, 0, 10) }) { letters },
            camera,
        };
        // Only the studio gets this layer; the mesh that shows the result is added outside it.
        studio.SetRenderLayer(LetterLayer);
        Item = new("Word", place)
        {
            this,
            studio,
            ribbon,
            new SceneObject("Mesh", new RectTransform { LocalScale = new((float)Width / word.width, (float)Height / word.height, 1) })
            {
                word,
                new MeshRenderer { SharedMaterial = new("finish word") { MainTexture = camera.Target! } },
            },
        };
    }

    public SceneObject Item { get; }

    protected override void OnEnabled()
    {
        letters.Text = Texts.Of(key);
        // Dividing by WorldSize turns canvas pixels back into units. Letters measured at 900
        // pixels are 9 units wide and shrink to 7.2 / 9 = 0.8; at 500 pixels the result would be
        // 1.44 and is held at 1, so short words never grow. The inner Max keeps an empty text from
        // dividing by zero.
        letters.Transform.LocalScale = Vector3.One * Math.Min(1, Room / Math.Max(letters.Bounds.Size.X / WorldSize.X, 1));
        studio.Active = true;
        ribbon.Rect.LocalScale = new(0.2f, 0.2f, 1);
        Tween.Scale(ribbon.Rect, 1, JumpTime).Ease(Ease.OutBack);
        // The bounce begins at 0.75 seconds, while the swelling still runs until 0.9, so one
        // passes into the other.
        Tween.Run(SwellTime, share => word.blowProgress = Numbers.Lerp(Unborn, 1, share)).On(word);
        Tween.Run(BounceTime, share => word.bounceProgress = share).On(word).Delay(BounceDelay);
    }

    protected override void OnAfterFrame()
    {
        if (!studio.Active) return;
        camera.Render();
        studio.Active = false;
    }
}
