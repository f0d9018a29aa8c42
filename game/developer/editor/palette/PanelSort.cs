namespace Velvet.Developer;

/// <summary>The places on a cell that hold one panel each, from the ground up.</summary>
public enum PanelSort { Default, Bottom, Floor, Under, Upper, Top }
