namespace VelvetEngine;

public enum Key { Escape, Space, LeftControl, A, B, Q, Enter, Backspace, Delete, Left, Right, Home, End }
