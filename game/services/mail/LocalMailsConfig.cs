/*
 * Looks up rows of the "localMails" table by letter id, once Init has read them.
 */
namespace Velvet.Services;

/// <summary>The letters of the house.</summary>
public sealed class LocalMailsConfig : Singleton<LocalMailsConfig>
{
    private readonly Dictionary<string, JxJSONObject> data = [];

    public void Init()
    {
        // Add throws on a key that is there, so reading again needs an empty dictionary.
        data.Clear();
        ConfigTable.Read("localMails", "LocalMailsConfig::Init: Config", data.Add);
    }

    public JxJSONObject? GetLocalMailData(string mailId) => data.GetValueOrDefault(mailId);
}
