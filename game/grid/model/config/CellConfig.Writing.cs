/*
 * Turns a cell back into a record. GetJsonData fills one dictionary: WriteLayers adds the parts
 * that lie on the cell, WriteCameraTarget the camera values. Hidden things are not written here,
 * since GridConfig takes them out of the cell's record and keeps them in its own list.
 */
namespace Velvet.GridCore;

/// <summary>Writes a cell as it is read; what goes without saying is left out.</summary>
public sealed partial class CellConfig
{
    public JxJSONObject GetJsonData()
    {
        var json = JxJSONObject.CreateDict();
        WriteLayers(json);
        if (isShaft) json["isShaft"] = true;
        if (isFill) json["isFill"] = true;
        if (isExit) json["isExit"] = true;
        if (hasJam) json["Jam"] = true;
        json.SetAbove0("teleId", teleId);
        json.SetAbove0("direction", DirectionUtil.v2ToInt(direction));
        // An id of 0 is written too, as a missing key reads as -1.
        if (generatorId != -1) json["generatorId"] = generatorId;
        if (nozzle is { } pipe) json["nozzle"] = pipe.GetJsonData();
        json.SetAbove0("cameraMoveToId", cameraMoveToId);
        if (cameraTarget > 0) WriteCameraTarget(json);
        // Has to come last, as it counts the keys written so far: a plain enabled cell becomes
        // {"enable": true} and not an empty record.
        if (!enable || json.count == 0) json["enable"] = enable;
        return json;
    }

    private void WriteLayers(JxJSONObject json)
    {
        if (addition != null) json["addition"] = addition.GetJsonData();
        if (element != null) json["element"] = element.GetJsonData();
        if (obstacle != null) json["obstacle"] = obstacle.GetJsonData();
        if (conveyor != null) json["conveyor"] = conveyor.GetJsonData();
        if (roadNode != null) json["roadNode"] = roadNode.GetJsonData();
        if (dyeRug != null) json["dyeRug"] = (int)dyeRug.color;
        if (curtain != null) json["curtain"] = curtain.GetJsonData();
    }

    private void WriteCameraTarget(JxJSONObject json)
    {
        json["cameraTarget"] = cameraTarget;
        json.SetAbove0("cameraTargetOffset", cameraTargetOffset);
        if (cameraWaterLevel >= 0) json["cameraWaterLevel"] = cameraWaterLevel;
    }
}
