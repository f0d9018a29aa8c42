namespace Velvet.Foundation
{
    /// <summary>The game's table of named events.</summary>
    public abstract class EventManager : EventTable<EventManager>;
}

namespace JxCore
{
    /// <summary>The framework's own table of named events, apart from the game's.</summary>
    public abstract class EventManager : Velvet.Foundation.EventTable<EventManager>;
}
