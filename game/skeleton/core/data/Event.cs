namespace MySkel;

/// <summary>An event that animations of a skeleton can raise, with the values it has unless a key names others.</summary>
public sealed class EventData(string name)
{
    public readonly string name = name;
    public int intValue;
    public float floatValue;
    public string stringValue = "";

    public string Name => name;
}

/// <summary>An event at a moment of an animation.</summary>
public sealed class Event(float time, EventData data)
{
    public readonly float time = time;
    public readonly EventData data = data;
    public int intValue = data.intValue;
    public float floatValue = data.floatValue;
    public string stringValue = data.stringValue;

    public float Time => time;
    public EventData Data => data;
}
