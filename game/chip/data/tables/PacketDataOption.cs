namespace Velvet.ChipCore;

/// <summary>A setting of the Chip core by name.</summary>
public sealed class PacketDataOption
{
    public string option_id = "";
    public string option_value = "";
}
