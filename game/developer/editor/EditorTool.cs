namespace Velvet.Developer;

/// <summary>What the left button does on the editor's board.</summary>
public enum EditorTool { Brush, Eraser, Area, Fill, Pick }
