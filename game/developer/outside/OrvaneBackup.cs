namespace VekOrvane;

// The record of a player that the older service keeps: what it is given and asked for, and its answers.

public sealed class Req_DataBackup
{
    public string uid = "";
    public object? data;
}

public sealed class Ack_DataBackup
{
    public bool success;
    public int info;
    public string detail = "";
}

public sealed class Req_DataRestore
{
    public string uid = "";
}

public sealed class Ack_DataRestore
{
    public bool success;
    public int info;
    public string detail = "";
}
