namespace Velvet.ChipCore;

/// <summary>What a simple chip is besides its colour.</summary>
public enum SimpleChipSubType { None, Chameleon }
