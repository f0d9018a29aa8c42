/*
 * Carries plain data between the game and the service, with public fields and no behaviour of its
 * own. Questions and answers are separate types, and an answer tells by its success flag whether
 * the request worked, except for the mail list, which brings just its mails.
 */
namespace VekOrvane;

// What the older service is asked and answers: gifts for a code, the record of a player kept elsewhere, and mails.

public sealed class Req_Coupon
{
    public string coupon = "", userId = "";
}

public sealed class Ack_Coupon
{
    public bool success;
    /// <summary>
    /// A number here, while the answers about records keep their number in info and use detail for
    /// text.
    /// </summary>
    public int detail;
    public string item = "";
}

public sealed class Req_DataBackup
{
    public string uid = "";
    /// <summary>
    /// Takes any kind of object and is null until it is filled, unlike the texts, which start
    /// empty.
    /// </summary>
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

public sealed class MailList
{
    public string userId = "";
    public int listCount, page;
}

public sealed class Rev_mailList
{
    public List<Rev_Mail> result = [];
}

public sealed class Rev_Mail
{
    public string mailId = "", message = "", sender = "", confirmation = "", item = "";
}

public sealed class Send_MailList
{
    public string senderName = "", reciverId = "", message = "", confirmation = "", item = "";
}

public sealed class Rev_sendMail
{
    public bool success;
}

public sealed class Del_Mail
{
    public string mailId = "";
}

public sealed class Rev_delMail
{
    public bool success;
}
