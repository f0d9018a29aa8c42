/*
 * Puts one skeleton at a time on the stage, scaled to a common height and centred by its mesh. The
 * setters for mirror, mask, glow and tint store their value and run Apply, and Show ends with
 * Apply too, so a new skeleton takes over the settings of the last one. Speed is handed on every
 * frame, and Fade is read when an animation starts. The mask is a heart that writes a stencil
 * value, against which copies of the skeleton's materials are tested.
 */
using MySkel;
using Velvet.Skeletons;

namespace Velvet.Desktop.Gallery;

/// <summary>Shows one skeleton at a time, as the panel wishes.</summary>
internal sealed class SkeletonStage : Component
{
    private const float Height = 4.9f;
    /// <summary>
    /// The heart writes this stencil value and the masked materials compare with it, so both have
    /// to use the same one.
    /// </summary>
    private const byte Window = 9;

    private readonly Skin combined = new("combined");
    /// <summary>
    /// Maps each atlas material to its copy for the mask, so that turning the mask off and on makes
    /// no new copies. Show empties it, as the next asset brings its own materials.
    /// </summary>
    private readonly Dictionary<Material, Material> masked = [];
    private SpriteRenderer? maskShape;
    private bool isMirrored, isMasked, glows;
    private Color tint = Color.White;

    public MySkeletonAnimation? Shown { get; private set; }

    /// <summary>Seconds in which animations fade into one another.</summary>
    public float Fade { get; set; } = 0.2f;
    public float Speed { get; set; } = 1;
    public bool IsMirrored { get => isMirrored; set => Change(ref isMirrored, value); }

    /// <summary>Shows the skeleton inside of a heart only.</summary>
    public bool IsMasked { get => isMasked; set => Change(ref isMasked, value); }

    /// <summary>Shows the additive parts, also those that the animation leaves out.</summary>
    public bool Glows { get => glows; set => Change(ref glows, value); }
    public Color Tint { get => tint; set => Change(ref tint, value); }

    public void Show(SkeletonDataAsset asset)
    {
        if (Shown != null) World.Destroy(Shown!.Owner);
        masked.Clear();
        if (asset.GetSkeletonData(false) is not { } data) return;
        // Some skeletons show nothing until they wear a skin.
        var look = data.skins.FirstOrDefault(static skin => skin.Attachments.Count > 0)?.Name ?? "default";
        // The look is the first skin that has attachments, or "default" if none has.
        Shown = new MySkeletonAnimation { skeletonDataAsset = asset, loop = true, initialSkinName = look };
        var home = new SceneObject(asset.Name) { Shown };
        home.Transform.SetParent(Transform, keepWorld: false);
        // Pieces are drawn around their middle, figures stand on their feet.
        var scale = Height / data.height;
        // One scale for both axes keeps the proportions: a data height of 9.8 gives 4.9 / 9.8 =
        // 0.5.
        home.Transform.LocalScale = new(scale, scale, 1);
        Shown.Owner.Get<MeshRenderer>()!.SortingOrder = 2;
        // Builds the mesh at once, since its bounds are read in the next step.
        Shown.LateRefresh();
        var bounds = Shown.Owner.Get<MeshRenderer>()!.Mesh!.Bounds;
        // The bounds are in the skeleton's own measure, so the centre is scaled before it is taken
        // away: a centre of (2, 4) at scale 0.5 moves the object to (-1, -2).
        home.Transform.LocalPosition = new(-bounds.Center.X * scale, -bounds.Center.Y * scale);
        Shown.UpdateLocal += Glow;
        Apply();
    }

    /// <summary>Fades to an animation.</summary>
    public void Play(string animation)
    {
        if (Shown == null) return;
        // Set before the animation starts, so that the latest fade time counts for this change.
        Shown!.state!.Data.DefaultMix = Fade;
        Shown.state.SetAnimation(0, animation, true);
    }

    /// <summary>Wears several looks at once; the later one wins where two dress the same part.</summary>
    public void Wear(IEnumerable<string> skins)
    {
        if (Shown == null || Shown!.Skeleton is not { } skeleton) return;
        // The same skin object is used for each choice, so looks from the last one would stay on
        // without this. The names must belong to the skeleton that is shown.
        combined.Clear();
        foreach (var name in skins) combined.AddSkin(skeleton.data.FindSkin(name)!);
        skeleton.SetSkin(combined);
        // Slots keep the attachments they hold when the skin changes; going back to the setup pose
        // lets them take those of the new skin.
        skeleton.SetSlotsToSetupPose();
    }

    protected override void OnCreate()
    {
        // Sorting order 1 draws the heart before the skeleton, which has 2. The stencil has to be
        // written by the time the masked materials test it.
        maskShape = new SpriteRenderer
        {
            Sprite = Resources.Picture("effects/heart"),
            SortingOrder = 1,
            SharedMaterial = new("heart") { WritesStencil = true, StencilRef = Window },
        };
        var shape = new SceneObject("Mask") { maskShape };
        shape.Transform.SetParent(Transform, keepWorld: false);
        // Makes the heart 85 percent of the common height, 4.165 units, whatever the size of its
        // picture.
        var size = Height * 0.85f / maskShape.Sprite.Size.Y;
        shape.Transform.LocalScale = new(size, size, 1);
        maskShape.Enabled = false;
    }

    protected override void OnFrame()
    {
        if (Shown != null) Shown.timeScale = Speed;
    }

    private void Change<T>(ref T field, T value)
    {
        field = value;
        Apply();
    }

    private void Apply()
    {
        // Without a skeleton the new value just stays in its field until Show applies it.
        if (Shown == null || Shown!.Skeleton is not { } skeleton) return;
        skeleton.flipX = isMirrored;
        skeleton.SetColor(tint);
        maskShape!.Enabled = isMasked;
        // Emptied first, so that turning the mask off brings the plain materials back.
        Shown.CustomMaterialOverride.Clear();
        if (!isMasked) return;
        foreach (var material in Shown.skeletonDataAsset!.atlasAssets!.SelectMany(atlas => atlas!.materials!))
            Shown.CustomMaterialOverride[material] = Masked(material);
    }

    private Material Masked(Material material)
    {
        if (masked.TryGetValue(material, out var known)) return known;
        var inside = material.Copy("in heart " + material.Name);
        (inside.StencilTest, inside.StencilRef) = (Compare.Equal, Window);
        return masked[material] = inside;
    }

    /// <summary>
    /// Runs in the skeleton's own update. An additive slot without an attachment borrows one that
    /// some skin has for that slot, and its opacity then swings between 0 and 1 on a sine.
    /// </summary>
    private void Glow(MySkeletonAnimation shown)
    {
        if (!glows) return;
        foreach (var slot in shown.skeleton!.slots)
        {
            if (slot.data.blendMode != BlendMode.Additive) continue;
            slot.Attachment ??= shown.skeleton.data.skins.SelectMany(skin => skin.Attachments).FirstOrDefault(entry => entry.Key.Slot == slot.data.index).Value;
            slot.a = 0.5f + 0.5f * MathUtils.Sin(Clock.Now * 4);
        }
    }
}
