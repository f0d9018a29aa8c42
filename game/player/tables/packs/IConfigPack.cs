namespace Velvet.Players;

/// <summary>A file with tables.</summary>
public interface IConfigPack
{
    IEnumerable<string> Tables { get; }

    bool Has(string table);

    /// <summary>A table that it has, read afresh; none when its data are damaged.</summary>
    JxJSONObject? Read(string table);
}
