/*
 * Carries the open state of a curtain to and from its record; reading throws when "isOpen" is
 * missing.
 */
namespace Velvet.GridCore;

/// <summary>A curtain as levels describe it.</summary>
public sealed record CurtainConfig(bool isOpen = false)
{
    public CurtainConfig(JxJSONObject json) : this(json.Required("isOpen").b) { }

    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        json["isOpen"] = isOpen;
        return json;
    }
}
