namespace JxCore;

/// <summary>The pointer module of the game, with its two settings as scenes tell them.</summary>
public sealed class JxStandaloneInputModule : PointerModule
{
    /// <summary>Serves every finger; otherwise the first one down, until it lifts.</summary>
    public bool _multiTouchEnabled { get => Pointer.MultiTouch; set => Pointer.MultiTouch = value; }

    /// <summary>With a single finger, a click on the object that was clicked less than these seconds ago is dropped.</summary>
    public float _singleClickInterval { get => RepeatedClickTime; set => RepeatedClickTime = value; }
}
