namespace JxCore.UI;

/// <summary>Covers the parent with a colour, also an invisible one, and keeps all clicks for itself. Set its fields before its first frame.</summary>
public sealed class ModalOverlay : Component
{
    private Image? _view;
    private bool _isNewView;
    private EventTriggerListener? _listener;
    private BoxCollider? _collider;
    private bool _isNewCollider;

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
            if (_view != null) _view.Enabled = value;
            if (_collider != null) _collider.Enabled = value;
        }
    }

    public void OnClick(SceneObject go) => clickHandler?.Invoke();

    protected override void OnFirstFrame()
    {
        CreateView();
        if (addCollider) CreateCollider();
        enabled = Enabled;
    }

    protected override void OnDestroyed()
    {
        if (_listener != null) _listener.onClick -= OnClick;
        if (_isNewView) World.Destroy(_view);
        if (_isNewCollider) World.Destroy(_collider);
    }

    private void CreateView()
    {
        _isNewView = Owner.Get<Image>() == null;
        _view = Owner.GetOrAdd<Image>();
        var texture = AssetManager.GetSmallTexture(color);
        _view.Sprite = new(texture.Name, texture, new(0, 0, texture.Width, texture.Height));
        _view.Material = AssetManager.spritesDefaultMaterial;
        _view.Rect.Fill();
        _listener = EventTriggerListener.Get(Owner);
        _listener.onClick += OnClick;
    }

    private void CreateCollider()
    {
        var rect = (RectTransform)Transform;
        _isNewCollider = Owner.Get<BoxCollider>() == null;
        _collider = Owner.GetOrAdd<BoxCollider>();
        (_collider.Size, _collider.Offset) = (rect.Size, -rect.LocalPosition.XY);
    }
}
