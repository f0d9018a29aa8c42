namespace Velvet.GridCore;

/// <summary>How many pieces of a kind older generators may bring onto the board; 0 sets no limit.</summary>
public sealed class GenerateTypeConfig
{
    public GenerateTypeConfig() { }

    public GenerateTypeConfig(JxJSONObject dict) => (type, maxIn) = ((ElementType)dict.Number("type", (int)ElementType.Jelly), dict.GetInt("maxIn"));

    public ElementType type { get; set; } = ElementType.Jelly;
    public int maxIn { get; set; }

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        UpdateJsonData(json);
        return json;
    }

    public void UpdateJsonData(JxJSONObject jo)
    {
        jo["type"] = (int)type;
        jo["maxIn"] = maxIn;
    }
}
