/*
 * Names the keys in input events; recordings spell them out, so renaming one makes older
 * recordings unreadable.
 */
namespace VelvetEngine;

public enum Key { Escape, Space, LeftControl, LeftAlt, A, B, F, Q, S, Y, Z, Enter, Backspace, Delete, Left, Right, Home, End }
