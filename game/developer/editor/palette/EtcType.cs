namespace Velvet.Developer;

/// <summary>Marks that are no part of play.</summary>
public enum EtcType { Focus }
