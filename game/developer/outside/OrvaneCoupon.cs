namespace VekOrvane;

// A gift for a code, as the older service is asked for it and answers.

public sealed class Req_Coupon
{
    public string coupon = "", userId = "";
}

public sealed class Ack_Coupon
{
    public bool success;
    public int detail;
    public string item = "";
}
