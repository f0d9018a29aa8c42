/*
 * Gives its object an image in the chosen colour and a click listener on its first frame, and a
 * collider if asked. From then on the enabled property switches component, image and collider
 * together. When destroyed, it unhooks its click handler and removes only the image and collider
 * it added itself.
 */
namespace JxCore.UI;

/// <summary>Covers the parent with a colour, also an invisible one, and keeps all clicks for itself. Set its fields before its first frame.</summary>
public sealed class ModalOverlay : Component
{
    private Image? view;
    private bool isNewView;
    private EventTriggerListener? listener;
    private BoxCollider? collider;
    private bool isNewCollider;

    public Color color;

    /// <summary>Stops touches of the world too.</summary>
    public bool addCollider = true;

    public Action? clickHandler;

    /// <summary>Shows and hides the overlay.</summary>
    public bool enabled
    {
        get => Enabled;
        set
        {
            Enabled = value;
            if (view != null) view.Enabled = value;
            if (collider != null) collider.Enabled = value;
        }
    }

    public void OnClick(SceneObject go) => clickHandler?.Invoke();

    protected override void OnFirstFrame()
    {
        // The view comes first because it stretches the rectangle whose size the collider then
        // copies.
        CreateView();
        if (addCollider) CreateCollider();
        // Passes the current state on to the image and collider, which did not exist when it was
        // set earlier.
        enabled = Enabled;
    }

    protected override void OnDestroyed()
    {
        if (listener != null) listener.onClick -= OnClick;
        if (isNewView) World.Destroy(view);
        if (isNewCollider) World.Destroy(collider);
    }

    private void CreateView()
    {
        // Must be asked before GetOrAdd, after which an image is there either way; OnDestroyed
        // spares one found here.
        isNewView = Owner.Get<Image>() == null;
        view = Owner.GetOrAdd<Image>();
        var texture = AssetManager.GetSmallTexture(color);
        view.Sprite = new(texture.Name, texture, new(0, 0, texture.Width, texture.Height));
        view.Material = AssetManager.spritesDefaultMaterial;
        view.Rect.Fill();
        listener = EventTriggerListener.Get(Owner);
        listener.onClick += OnClick;
    }

    private void CreateCollider()
    {
        var rect = (RectTransform)Transform;
        isNewCollider = Owner.Get<BoxCollider>() == null;
        collider = Owner.GetOrAdd<BoxCollider>();
        (collider.Size, collider.Offset) = (rect.Size, -rect.LocalPosition.XY);
    }
}
