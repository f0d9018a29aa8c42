namespace VelvetEngine;

// Components hear the pointer through these. An event goes to the topmost object under the pointer
// and rises to the nearest one that has a handler for it; all handlers on that object are called.

public interface IPressHandler { void OnPress(PointerEvent e); }

/// <summary>Comes to the object where the press began, wherever the pointer is then.</summary>
public interface IReleaseHandler { void OnRelease(PointerEvent e); }

/// <summary>Press and release on the same object, without a drag between them.</summary>
public interface IClickHandler { void OnClick(PointerEvent e); }

/// <summary>The held pointer came over the object, also when the press began elsewhere.</summary>
public interface IEnterHandler { void OnEnter(PointerEvent e); }

public interface IExitHandler { void OnExit(PointerEvent e); }

public interface IDragBeginHandler { void OnDragBegin(PointerEvent e); }

public interface IDragHandler { void OnDrag(PointerEvent e); }

public interface IDragEndHandler { void OnDragEnd(PointerEvent e); }

/// <summary>Something that was dragged was let go over the object.</summary>
public interface IDropHandler { void OnDrop(PointerEvent e); }

public interface ISelectHandler { void OnSelect(); }

public interface IDeselectHandler { void OnDeselect(); }

/// <summary>Comes in each step to the selected object.</summary>
public interface IUpdateSelectedHandler { void OnUpdateSelected(); }

/// <summary>An arrow key was pressed while the object was selected; 1 is right, -1 is left.</summary>
public interface IMoveHandler { void OnMove(int direction); }

/// <summary>Enter was pressed while the object was selected.</summary>
public interface ISubmitHandler { void OnSubmit(); }
