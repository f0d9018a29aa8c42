using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>A cuckoo clock, open or closed.</summary>
public sealed class ElementCuckooClock : Element;
