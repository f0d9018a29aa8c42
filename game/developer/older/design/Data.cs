namespace Velvet.Developer;

/// <summary>Settings of the first design, which are all empty.</summary>
public sealed class Data : DataAsset
{
    public static Data? Instance => LoadScriptableObject("Data");

    public static Data? LoadScriptableObject([Names<Data>("", "/Data")] string path) => Resources.Load<Data>(path + "/Data");
}
