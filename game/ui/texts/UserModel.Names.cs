namespace Velvet.Players;

/// <summary>What the player calls people and things.</summary>
public sealed partial class UserModel
{
    public bool HasObjectName(string key) => objNames.ContainsKey(key);
    public string GetObjectName([NamesText("objName.default.")] string key) => GetObjectName(key, this);

    /// <summary>What the player calls something on the map, or what everybody calls it.</summary>
    public static string GetObjectName([NamesText("objName.default.")] string key, UserModel? user) =>
        user?.objNames.GetValueOrDefault(key) ?? LangConfig.Current.GetDefaultLangByKey("objName.default." + key);

    public void SetObjectName(string key, string name)
    {
        objNames[key] = name;
        EventManager.ExecuteEvent(OBJECT_NAME_CHANGED);
    }
}
