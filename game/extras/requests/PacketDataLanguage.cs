using Velvet.ChipCore;

namespace Velvet.Extras;

/// <summary>An answer with a result.</summary>
public class PacketDataBase
{
    public const string ResultSuccess = "success";

    public string result = "";
    public int error;

    public bool IsError => result != ResultSuccess;
}

/// <summary>The texts of a language.</summary>
public sealed class PacketDataLanguage : PacketDataBase
{
    public PacketDataLanguageData[] mobile_lang = [];
}
