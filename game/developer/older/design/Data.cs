namespace Velvet.Developer;

/// <summary>Settings of that design. Nothing was ever set in them.</summary>
public sealed class Data : DataAsset
{
    public static Data? Instance => LoadScriptableObject("Data");

    public static Data? LoadScriptableObject([Names<Data>("", "/Data")] string path) => Resources.Load<Data>(path + "/Data");
}
