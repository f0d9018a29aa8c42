/*
 * Pairs a text with the key that ServerDataTable files it under.
 */
namespace Velvet.ChipCore;

public sealed class PacketDataLanguageData
{
    public string lang_key = "";
    public string lang_value = "";
}
