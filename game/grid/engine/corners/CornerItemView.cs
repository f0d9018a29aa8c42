namespace Velvet.GridCore;

/// <summary>The picture at a corner, and what it was made for.</summary>
public readonly record struct CornerItemView(int id, SceneObject? itemView);
