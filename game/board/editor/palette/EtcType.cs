namespace Velvet.BoardCore;

/// <summary>Marks that are no part of play.</summary>
public enum EtcType { Focus }
